/*
 * Draws one square of a web map as an SVG text, from a zoom level and the column and row of the
 * tile. Tile turns coordinates into pixels and back; the layer functions ask it which blocks are
 * in reach, project them and return pieces of markup, which drawTile stacks from the ground up to
 * the names. Side streets, houses and parks are not stored but computed from block numbers, so
 * neighbouring tiles agree on them without sharing anything. The lists of cities and districts are
 * worked out once, when the module loads.
 */
import { type Coordinates } from '@crunvo/records';

import { coast } from './coast';
import { isInNewEstate, nameSideStreet, type Place, streets } from './places';

/**
 * Pixels from the tile's top left corner, with y growing downwards. Points outside 0 to 256 are
 * normal: they belong to lines and names that cross the edge.
 */
type Point = [x: number, y: number];

const tileSize = 256;
/** Names and wide lines reach into the neighbouring tiles; each tile draws its share of them. */
const margin = 130;

const colours = {
  sea: '#c3dfea',
  country: '#ecefe2',
  city: '#f2eee8',
  house: '#e8e2da',
  park: '#d2e6c4',
  pond: '#b9dbe8',
  street: '#ffffff',
  avenue: '#fff1c9',
  avenueEdge: '#ecd9a6',
  name: '#77706a',
  placeName: '#4b4642',
};

/** One picture of the map: the place of its corner, and how to find any point on it. */
class Tile {
  /**
   * The width of the whole world in pixels at this zoom: 256 at zoom 0, 1,048,576 at zoom 12.
   */
  private readonly world: number;

  constructor(
    readonly zoom: number,
    private readonly x: number,
    private readonly y: number,
  ) {
    this.world = tileSize * 2 ** zoom;
  }

  /** Web maps stretch the world towards its poles, so that streets keep their angles. */
  project({ lat, lng }: Coordinates): Point {
    // The formula has no finite result at the poles, where the sine is 1 or -1 and the logarithm
    // runs off to infinity.
    const sine = Math.sin((lat * Math.PI) / 180);
    return [
      ((lng + 180) / 360) * this.world - this.x * tileSize,
      (0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)) * this.world - this.y * tileSize,
    ];
  }

  /**
   * The exact inverse of project, so both must change together.
   */
  private toCoordinates([x, y]: Point): Coordinates {
    const height = Math.PI * (1 - (2 * (y + this.y * tileSize)) / this.world);
    return {
      lat: (Math.atan(Math.sinh(height)) * 180) / Math.PI,
      lng: ((x + this.x * tileSize) / this.world) * 360 - 180,
    };
  }

  /**
   * Since y grows downwards, the southern edge is the large y. Both corners include the margin, so
   * that whatever reaches in from next door is drawn too.
   */
  get southWest() {
    return this.toCoordinates([-margin, tileSize + margin]);
  }

  get northEast() {
    return this.toCoordinates([tileSize + margin, -margin]);
  }

  /** How wide so many metres are drawn, but never thinner than can be seen. */
  widthOf = (metres: number, least: number) => Math.max((metres * this.world) / 40_075_017, least).toFixed(1);
}

const write = ([x, y]: Point) => `${x.toFixed(1)} ${y.toFixed(1)}`;
/**
 * Expects at least one point; the callers' lists are joined into a single path, so each line
 * begins with its own M.
 */
const line = (points: Point[]) => `M${points.map(write).join('L')}`;
const area = (points: Point[]) => `${line(points)}Z`;

const fill = (colour: string, shapes: string[]) =>
  shapes.length ? `<path fill="${colour}" d="${shapes.join('')}"/>` : '';

const stroke = (colour: string, width: string, lines: string[]) =>
  lines.length
    ? `<path fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" d="${lines.join('')}"/>`
    : '';

/**
 * The white outline keeps a name legible on top of streets. It lies behind the letters only
 * because drawTile sets paint-order on the surrounding group, which also centres the text on its
 * point.
 */
const writeName = (name: string, [x, y]: Point, size: number, colour: string, turn = 0) =>
  `<text font-size="${size}" stroke="#fff" stroke-width="3" stroke-opacity=".85" fill="${colour}" transform="translate(${write([x, y])}) rotate(${turn.toFixed(1)})" dy=".35em">${name}</text>`;

/** Chance that always falls the same way for the same block. */
function drawLot(column: number, row: number, kind = 0): number {
  // The fraction left after Math.floor is at least 0 and below 1, for negative numbers too. A
  // different kind gives the same block a separate draw: 0 for large parks, 1 for small ones, 2
  // for houses.
  const wild = Math.sin(column * 127.1 + row * 311.7 + kind * 74.7) * 43_758.5453;
  return wild - Math.floor(wild);
}

/** A block's side in degrees, some 110 metres. Every other street that runs north has a name. */
const block = 0.001;
/**
 * Compared with 0 rather than 1, because -3 % 2 is -1 and most columns here are negative.
 */
const hasName = (column: number) => column % 2 !== 0;

/** Where two side streets cross. They bend a little, as streets of old cities do. */
const findCrossing = (column: number, row: number): Coordinates => ({
  lat: (row + 0.22 * Math.sin(column * 0.31) + 0.12 * Math.sin(row * 0.7)) * block,
  lng: (column + 0.25 * Math.sin(row * 0.23) + 0.1 * Math.sin(column * 1.3)) * block,
});

const parkSide = 4;
/**
 * Rounds down, also below zero: column -5 belongs to the park square that starts at -8. All 16
 * blocks of a square thus draw the same lot.
 */
const startOfPark = (side: number) => Math.floor(side / parkSide) * parkSide;
const isInLargePark = (column: number, row: number) => drawLot(startOfPark(column), startOfPark(row)) < 0.04;
const isPark = (column: number, row: number) => isInLargePark(column, row) || drawLot(column, row, 1) < 0.008;

/**
 * Whole numbers with both ends included and rounded outwards: 0.2 to 2.5 gives 0, 1, 2, 3.
 */
const range = (from: number, to: number) =>
  Array.from({ length: Math.ceil(to) - Math.floor(from) + 1 }, (_, index) => Math.floor(from) + index);

/** The larger parks have a pond in their middle. */
const drawPond = (column: number, row: number, cross: (column: number, row: number) => Point): string =>
  area(
    range(0, 23).map((step) => {
      // Twenty-four steps of 15 degrees make one full turn. The reach swings between 0.55 and 0.95
      // of a block, and the column shifts the swing so that ponds differ in shape.
      const angle = (step / 12) * Math.PI;
      const reach = 0.75 + 0.2 * Math.sin(angle * 2 + column);
      return cross(
        column + parkSide / 2 + reach * Math.cos(angle),
        row + parkSide / 2 + 0.7 * reach * Math.sin(angle),
      );
    }),
  );

/** The lots of a block, each with a house that leaves some garden around it. */
function listHouses(column: number, row: number, cross: (column: number, row: number) => Point): string[] {
  return [0, 1].flatMap((east) =>
    [0, 1, 2, 3].map((north) => {
      // Between 0.28 and 0.38 of the block. Houses on the west side start at 0.1 and those on the
      // east side end at 0.9, so a deeper house grows towards the middle and never into the
      // street.
      const depth = 0.28 + 0.1 * drawLot(column * 2 + east, row * 4 + north, 2);
      const west = east ? 0.9 - depth : 0.1;
      // Starts at 0.1, 0.305, 0.51 and 0.715; each house is 0.175 long, which leaves a gap of 0.03
      // and ends the last one at 0.89.
      const south = 0.1 + north * 0.205;
      const corners = [
        [west, south],
        [west + depth, south],
        [west + depth, south + 0.175],
        [west, south + 0.175],
      ] as const;
      return area(corners.map(([right, up]) => cross(column + right, row + up)));
    }),
  );
}

function drawSideStreets(tile: Tile): string {
  const { southWest, northEast, zoom } = tile;
  const columns = range(southWest.lng / block, northEast.lng / block);
  const rows = range(southWest.lat / block, northEast.lat / block);
  const cross = (column: number, row: number) => tile.project(findCrossing(column, row));

  const blocks = columns.flatMap((column) => rows.map((row) => [column, row] as const));
  const parks = blocks.filter(([column, row]) => isPark(column, row));
  const houses = zoom < 16 ? [] : blocks.filter(([column, row]) => !isPark(column, row));
  const drawnColumns = zoom < 15 ? columns.filter(hasName) : columns;
  const drawnRows = zoom < 15 ? rows.filter(hasName) : rows;

  // The order matters: parks come after the streets and so hide those that would run through them,
  // and ponds come after parks. Every visible block of a large park yields the same pond text,
  // which the Set reduces to one.
  return [
    fill(
      colours.house,
      houses.flatMap(([column, row]) => listHouses(column, row, cross)),
    ),
    stroke(colours.street, tile.widthOf(9, 1.2), [
      ...drawnColumns.map((column) => line(drawnRows.map((row) => cross(column, row)))),
      ...drawnRows.map((row) => line(drawnColumns.map((column) => cross(column, row)))),
    ]),
    fill(
      colours.park,
      parks.map(([column, row]) =>
        area([
          cross(column, row),
          cross(column + 1, row),
          cross(column + 1, row + 1),
          cross(column, row + 1),
        ]),
      ),
    ),
    fill(colours.pond, [
      ...new Set(
        parks
          .filter(([column, row]) => isInLargePark(column, row))
          .map(([column, row]) => drawPond(startOfPark(column), startOfPark(row), cross)),
      ),
    ]),
  ].join('');
}

/** How far a line between two points is turned, so that its name is never read upside down. */
function turnOf([fromX, fromY]: Point, [toX, toY]: Point): number {
  const turn = (Math.atan2(toY - fromY, toX - fromX) * 180) / Math.PI;
  // The result lies above -90 and up to 90: 135 becomes -45, and -90 becomes 90.
  return turn > 90 ? turn - 180 : turn <= -90 ? turn + 180 : turn;
}

function nameSideStreets(tile: Tile): string {
  const { southWest, northEast, zoom } = tile;
  /** A name every so many blocks. */
  const distance = zoom > 17 ? 1 : zoom > 16 ? 2 : zoom > 15 ? 4 : 8;
  // Adding the column to the row staggers the names of neighbouring streets. A street borders the
  // blocks on both its sides, hence the park test for column and column - 1. The name depends on
  // the column alone, so it stays the same along the whole street.
  return range(southWest.lng / block, northEast.lng / block)
    .filter(hasName)
    .flatMap((column) =>
      range(southWest.lat / block, northEast.lat / block)
        .filter((row) => (row + column) % distance === 0 && !isPark(column, row) && !isPark(column - 1, row))
        .filter((row) => !isInNewEstate(findCrossing(column, row)))
        .map((row) => {
          const [from, to] = [findCrossing(column, row), findCrossing(column, row + 1)].map((point) =>
            tile.project(point),
          ) as [Point, Point];
          const middle: Point = [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2];
          return writeName(nameSideStreet(column * block), middle, 11, colours.name, turnOf(from, to));
        }),
    )
    .join('');
}

const isNear = ([x, y]: Point) =>
  x > -margin && y > -margin && x < tileSize + margin && y < tileSize + margin;

const endsOf = (tile: Tile, { from, to }: Place) => [tile.project(from), tile.project(to)] as [Point, Point];

const drawAvenues = (tile: Tile): string => {
  const lines = streets.map((street) => line(endsOf(tile, street)));
  const width = tile.widthOf(24, tile.zoom < 12 ? 1.5 : 3.5);
  // All edges are drawn before all fills, so crossing avenues flow together without a rim between
  // them. The extra 1.6 shows as 0.8 on each side.
  return (
    stroke(colours.avenueEdge, String(Number(width) + 1.6), lines) + stroke(colours.avenue, width, lines)
  );
};

function nameAvenues(tile: Tile): string {
  return streets
    .flatMap((street) => {
      const [from, to] = endsOf(tile, street);
      const length = Math.hypot(to[0] - from[0], to[1] - from[1]);
      // One name for every full 280 pixels, or a single one if the avenue is longer than 120. At
      // 700 pixels there are two, at a quarter and three quarters of the way; at 100 there is
      // none.
      const count = Math.floor(length / 280) || Number(length > 120);
      return Array.from({ length: count }, (_, index): Point => {
        const share = (index + 0.5) / count;
        return [from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share];
      })
        .filter(isNear)
        .map((point) => writeName(street.street ?? '', point, 12, colours.placeName, turnOf(from, to)));
    })
    .join('');
}

/** The first street of every district, city or country: there its name is written. */
const listFirst = (keyOf: (street: Place) => string): Place[] => [
  ...new Map(streets.toReversed().map((street) => [keyOf(street), street])).values(),
];

const capitals = new Set(listFirst(({ city }) => city.country).map(({ city }) => city));
/**
 * Capitals go first because listReadable gives room to whoever comes earlier. A country's capital
 * is the city of its first street, so the order of the streets decides it.
 */
const cities = listFirst(({ city }) => city.name).sort(
  (one, other) => Number(capitals.has(other.city)) - Number(capitals.has(one.city)),
);
/**
 * The city is part of the key, as names like Centro occur in many cities.
 */
const districts = listFirst(({ city, district }) => `${city.name} ${district}`);

/** The places whose names find room. One that an earlier name would cover waits for a closer look. */
function listReadable(tile: Tile, places: Place[]): { place: Place; at: Point }[] {
  // Places beyond the tile also take up room and are dropped only at the end. Otherwise two
  // neighbouring tiles could choose differently and cut a name at their border.
  const readable: { place: Place; at: Point }[] = [];
  for (const place of places) {
    const at = tile.project(place.from);
    const isCovered = readable.some(
      (other) => Math.abs(other.at[0] - at[0]) < 95 && Math.abs(other.at[1] - at[1]) < 26,
    );
    if (!isCovered) readable.push({ place, at });
  }
  return readable.filter(({ at }) => isNear(at));
}

function namePlaces(tile: Tile): string {
  const { zoom } = tile;
  if (zoom > 11)
    return listReadable(tile, districts)
      .map(({ place, at: [x, y] }) => writeName(place.district ?? '', [x, y - 14], 12, colours.placeName))
      .join('');
  return listReadable(tile, cities)
    .map(
      ({ place, at: [x, y] }) =>
        `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="3" fill="${colours.placeName}"/>` +
        writeName(place.city.name, [x, y - 12], zoom > 8 ? 15 : 12, colours.placeName),
    )
    .join('');
}

/** The ground: countryside, and a city around every main street. */
function drawGround(tile: Tile): string {
  // From zoom 12 on, the background is already the colour of the country, so the coast is left
  // out.
  const land =
    tile.zoom < 12
      ? fill(colours.country, [area(coast.map(([lat, lng]) => tile.project({ lat, lng })))])
      : '';
  const towns = streets.map((street) => line(endsOf(tile, street)));
  return land + stroke(colours.city, tile.widthOf(4500, 0), towns);
}

/** The map of the cities that the geocoder knows, with the streets that it names. */
export function drawTile(zoom: number, x: number, y: number): string {
  const tile = new Tile(zoom, x, y);
  // Later layers cover earlier ones, so names come last. At zoom 14 the names of avenues replace
  // those of districts.
  const layers = [
    drawGround(tile),
    zoom > 12 ? drawSideStreets(tile) : '',
    zoom > 8 ? drawAvenues(tile) : '',
    zoom > 14 ? nameSideStreets(tile) : '',
    zoom > 13 ? nameAvenues(tile) : namePlaces(tile),
  ];
  const ground = zoom < 12 ? colours.sea : colours.country;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${tileSize}" height="${tileSize}" viewBox="0 0 ${tileSize} ${tileSize}">
<rect width="${tileSize}" height="${tileSize}" fill="${ground}"/>
<g font-family="Barlow, Helvetica, Arial, sans-serif" font-weight="500" text-anchor="middle" paint-order="stroke" stroke-linejoin="round">${layers.join('')}</g></svg>`;
}
