export interface Point {
  lat: number;
  lng: number;
}

/** A delivery area: its corners, one after the other. */
export type Area = Point[];

const earthRadius = 6371;
const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** Kilometres between two points as the crow flies. */
export function distanceBetween(from: Point, to: Point): number {
  const half = (a: number, b: number) => Math.sin(toRadians(b - a) / 2) ** 2;
  const chord =
    half(from.lat, to.lat) +
    Math.cos(toRadians(from.lat)) * Math.cos(toRadians(to.lat)) * half(from.lng, to.lng);
  return 2 * earthRadius * Math.asin(Math.sqrt(chord));
}

/** Whether a point lies in an area: a line drawn from it to the east then crosses the border an odd number of times. */
export function isInside(area: Area, { lat, lng }: Point): boolean {
  return area.reduce((inside, corner, index) => {
    const previous = area.at(index - 1) ?? corner;
    if (corner.lat > lat === previous.lat > lat) return inside;
    const crossing =
      corner.lng + ((lat - corner.lat) / (previous.lat - corner.lat)) * (previous.lng - corner.lng);
    return lng < crossing ? !inside : inside;
  }, false);
}

/** The area that reaches so many kilometres north, north-east, east and so on around a point. */
export function areaAround(centre: Point, reaches: number[]): Area {
  const degree = toRadians(1) * earthRadius;
  return reaches.map((reach, index) => {
    const direction = (2 * Math.PI * index) / reaches.length;
    return {
      lat: centre.lat + (reach * Math.cos(direction)) / degree,
      lng: centre.lng + (reach * Math.sin(direction)) / (degree * Math.cos(toRadians(centre.lat))),
    };
  });
}
