/*
 * Lays out the raw street data of five countries: for each one a set of cities, and for each city
 * a postal code and streets given as straight lines between two points. Larger cities are written
 * out street by street, while the rest go through town, which lays one diagonal street across a
 * centre. It all takes shape once, when the module loads, and nothing here works out a position
 * along a street. Both exported tables are keyed by CountryCode, so a country added to that type
 * does not compile until it has an entry in each of them.
 */
import { type CountryCode } from '@crunvo/records';

/**
 * Latitude comes first, the reverse of the x, y order in which pictures are drawn. South and west
 * are negative: [-0.2085, -78.4945] lies 0.2085 degrees south of the equator and 78.4945 west of
 * Greenwich. Both members are plain numbers, so the compiler does not notice a swapped pair; that
 * same point turned round would land at latitude -78, near the South Pole. When adding a street,
 * check that the first number is the one that changes as you go north.
 */
type Degrees = [lat: number, lng: number];

/** A straight piece of a street, with the house numbers at its two ends. */
export type StreetSeed = [
  name: string,
  district: string,
  from: Degrees,
  to: Degrees,
  numbers: [first: number, last: number],
];

/**
 * The name of a city is its key in the table, not a field, so it can stand only once within a
 * country. The postal code is text, because some begin with a zero ('010101') and others with a
 * letter ('C1043'), and it holds for all streets of the city. A city made by town has no blocks
 * sign, and its one street reaches 0.01 degrees each way from the centre: Cuenca, given as [-2.9,
 * -79.005], gets a street from [-2.91, -79.015] to [-2.89, -78.995] with the numbers 100 to 2900.
 */
export interface CitySeed {
  postalCode: string;
  /** Houses are counted by block and metre, after this sign: "N34-20" is house 3420. */
  blocks?: string;
  /**
   * One street may take several entries, each with its own district, ends and numbers. The first
   * number belongs to the from end and the last to the to end, whichever way the street runs. Av.
   * Amazonas has 2000 at latitude -0.2085 and 2780 at -0.196, so number 2390, halfway, falls at
   * -0.20225 on a straight line. Its next piece starts at 3100, which leaves 2781 to 3099 on no
   * piece at all. Where a city has a blocks sign, the last two digits are metres: 2780 is block
   * 27, metre 80.
   */
  streets: StreetSeed[];
}

/** A smaller city, of which one main street will do. */
const town = (name: string, postalCode: string, [lat, lng]: Degrees): CitySeed => ({
  postalCode,
  streets: [[name, 'Centro', [lat - 0.01, lng - 0.01], [lat + 0.01, lng + 0.01], [100, 2900]]],
});

/** The main streets of capitals and second cities, and a street of every other part of each country. */
export const citySeeds: Record<CountryCode, Record<string, CitySeed>> = {
  EC: {
    Quito: {
      postalCode: '170143',
      blocks: 'N',
      streets: [
        ['Av. Amazonas', 'La Mariscal', [-0.2085, -78.4945], [-0.196, -78.4885], [2000, 2780]],
        ['Av. Amazonas', 'Iñaquito', [-0.189, -78.486], [-0.164, -78.485], [3100, 4580]],
        ['Av. 10 de Agosto', 'Santa Clara', [-0.215, -78.502], [-0.16, -78.489], [1400, 4580]],
        ['Av. 6 de Diciembre', 'Batán Bajo', [-0.211, -78.495], [-0.15, -78.477], [1500, 4980]],
        ['Av. de los Shyris', 'La Carolina', [-0.192, -78.481], [-0.164, -78.48], [3200, 4480]],
        ['Av. República de El Salvador', 'Benalcázar', [-0.188, -78.4795], [-0.177, -78.479], [3400, 3680]],
        ['García Moreno', 'Centro Histórico', [-0.226, -78.516], [-0.215, -78.5095], [100, 1280]],
        ['Av. La Prensa', 'Cotocollao', [-0.154, -78.489], [-0.1, -78.495], [4500, 7080]],
        ['Av. Morán Valverde', 'Quitumbe', [-0.28, -78.56], [-0.283, -78.535], [100, 2980]],
        ['Av. Interoceánica', 'Cumbayá', [-0.2, -78.44], [-0.198, -78.42], [100, 1980]],
        ['Av. General Rumiñahui', 'Los Chillos', [-0.303, -78.456], [-0.313, -78.446], [100, 1780]],
      ],
    },
    Guayaquil: {
      postalCode: '090313',
      streets: [
        ['Av. 9 de Octubre', 'Centro', [-2.1905, -79.879], [-2.188, -79.899], [100, 2420]],
        ['Malecón Simón Bolívar', 'Centro', [-2.199, -79.881], [-2.183, -79.877], [100, 1900]],
        ['Av. Víctor Emilio Estrada', 'Urdesa', [-2.166, -79.902], [-2.172, -79.918], [100, 1310]],
        ['Av. Francisco de Orellana', 'Kennedy Norte', [-2.169, -79.898], [-2.139, -79.899], [100, 3200]],
        ['Av. Samborondón', 'Samborondón', [-2.14, -79.868], [-2.09, -79.871], [100, 5600]],
      ],
    },
    Cuenca: town('Av. Huayna Cápac', '010101', [-2.9, -79.005]),
    Manta: town('Av. 4 de Noviembre', '130802', [-0.955, -80.72]),
    Ambato: town('Av. Cevallos', '180101', [-1.245, -78.625]),
    'Santo Domingo': town('Av. Quito', '230101', [-0.253, -79.17]),
    Loja: town('Av. Universitaria', '110101', [-3.995, -79.203]),
    Esmeraldas: town('Av. Simón Bolívar', '080101', [0.965, -79.653]),
    'Nueva Loja': town('Av. Quito', '210101', [0.085, -76.89]),
  },
  CO: {
    Bogotá: {
      postalCode: '110231',
      blocks: '#',
      streets: [
        ['Carrera 7', 'Chapinero', [4.6205, -74.0672], [4.6565, -74.0555], [3200, 7280]],
        ['Carrera 7', 'Usaquén', [4.68, -74.04], [4.718, -74.029], [10000, 14080]],
        ['Carrera 13', 'Chapinero', [4.627, -74.067], [4.653, -74.061], [3900, 6780]],
        ['Calle 85', 'El Chicó', [4.6677, -74.051], [4.67, -74.0565], [1100, 1980]],
        ['Carrera 4', 'La Candelaria', [4.595, -74.0725], [4.6, -74.07], [1000, 1680]],
        ['Avenida Suba', 'Suba', [4.69, -74.07], [4.742, -74.085], [10000, 13080]],
        ['Avenida El Dorado', 'Salitre', [4.64, -74.095], [4.67, -74.12], [5000, 8080]],
        ['Avenida Primero de Mayo', 'Kennedy', [4.601, -74.13], [4.617, -74.156], [5000, 7880]],
        ['Vía Bogotá - Choachí', 'El Verjón', [4.55, -74.03], [4.48, -73.97], [100, 2980]],
      ],
    },
    Medellín: {
      postalCode: '050021',
      blocks: '#',
      streets: [
        ['Calle 10', 'El Poblado', [6.208, -75.565], [6.213, -75.577], [3000, 4380]],
        ['Carrera 43A', 'El Poblado', [6.198, -75.5735], [6.228, -75.57], [300, 3080]],
        ['Carrera 70', 'Laureles', [6.242, -75.589], [6.256, -75.588], [4000, 5080]],
        ['Avenida Oriental', 'La Candelaria', [6.243, -75.567], [6.254, -75.564], [4500, 5880]],
      ],
    },
    Cali: town('Avenida Sexta Norte', '760046', [3.455, -76.532]),
    Barranquilla: town('Carrera 53', '080002', [10.99, -74.8]),
    Cartagena: town('Avenida San Martín', '130001', [10.4, -75.55]),
    Cúcuta: town('Avenida Cero', '540001', [7.89, -72.5]),
    Bucaramanga: town('Carrera 27', '680002', [7.12, -73.12]),
    Pasto: town('Avenida de los Estudiantes', '520001', [1.22, -77.28]),
    Villavicencio: town('Avenida 40', '500001', [4.14, -73.63]),
    Leticia: town('Avenida Vásquez Cobo', '910001', [-4.21, -69.94]),
  },
  CL: {
    Santiago: {
      postalCode: '8320000',
      streets: [
        ['Av. Providencia', 'Providencia', [-33.437, -70.634], [-33.419, -70.606], [100, 2690]],
        [
          "Av. Libertador Bernardo O'Higgins",
          'Santiago Centro',
          [-33.437, -70.634],
          [-33.451, -70.679],
          [100, 3390],
        ],
        ['Huérfanos', 'Barrio Brasil', [-33.4385, -70.644], [-33.4415, -70.67], [600, 2890]],
        ['Av. Apoquindo', 'Las Condes', [-33.417, -70.601], [-33.406, -70.564], [2700, 6490]],
        ['Av. Irarrázaval', 'Ñuñoa', [-33.453, -70.629], [-33.4535, -70.576], [100, 5490]],
        ['Av. Vicuña Mackenna', 'La Florida', [-33.5, -70.613], [-33.527, -70.597], [5000, 7990]],
        ['Av. Pajaritos', 'Maipú', [-33.475, -70.74], [-33.511, -70.758], [1000, 4990]],
        ['Av. Recoleta', 'Recoleta', [-33.43, -70.647], [-33.39, -70.641], [100, 3490]],
      ],
    },
    'Viña del Mar': {
      postalCode: '2520000',
      streets: [
        ['Av. San Martín', 'Población Vergara', [-33.0225, -71.556], [-33.009, -71.55], [100, 1190]],
        ['Av. Libertad', 'Población Vergara', [-33.023, -71.5515], [-33.01, -71.546], [100, 1390]],
        ['Av. Valparaíso', 'Centro', [-33.025, -71.556], [-33.025, -71.546], [100, 890]],
      ],
    },
    Valparaíso: {
      postalCode: '2340000',
      streets: [
        ['Almirante Montt', 'Cerro Alegre', [-33.0425, -71.627], [-33.0445, -71.631], [100, 690]],
        ['Av. Pedro Montt', 'Almendral', [-33.047, -71.618], [-33.048, -71.604], [1700, 2890]],
      ],
    },
    Arica: town('21 de Mayo', '1000000', [-18.478, -70.321]),
    Antofagasta: town('Av. Balmaceda', '1240000', [-23.65, -70.4]),
    'La Serena': town('Av. Francisco de Aguirre', '1700000', [-29.905, -71.25]),
    Concepción: town("Av. O'Higgins", '4030000', [-36.827, -73.05]),
    Temuco: town('Av. Alemania', '4780000', [-38.736, -72.6]),
    'Puerto Montt': town('Antonio Varas', '5480000', [-41.471, -72.936]),
    'Punta Arenas': town('Av. Colón', '6200000', [-53.163, -70.91]),
  },
  AR: {
    'Buenos Aires': {
      postalCode: 'C1043',
      streets: [
        ['Av. Corrientes', 'San Nicolás', [-34.603, -58.37], [-34.6045, -58.392], [200, 1890]],
        ['Av. Corrientes', 'Villa Crespo', [-34.604, -58.41], [-34.589, -58.45], [3000, 6190]],
        ['Av. Santa Fe', 'Recoleta', [-34.595, -58.383], [-34.578, -58.425], [1000, 4990]],
        ['Honduras', 'Palermo', [-34.5935, -58.419], [-34.581, -58.437], [3800, 5990]],
        ['Av. Cabildo', 'Belgrano', [-34.576, -58.438], [-34.553, -58.464], [100, 2990]],
        ['Av. Rivadavia', 'Flores', [-34.618, -58.429], [-34.631, -58.47], [4500, 7490]],
        ['Av. Triunvirato', 'Villa Urquiza', [-34.59, -58.468], [-34.567, -58.491], [2900, 5890]],
        ['Av. de Mayo', 'Monserrat', [-34.6085, -58.373], [-34.6095, -58.392], [500, 1490]],
        ['Defensa', 'San Telmo', [-34.609, -58.372], [-34.629, -58.37], [100, 1790]],
      ],
    },
    Córdoba: {
      postalCode: 'X5000',
      streets: [
        ['Av. Hipólito Yrigoyen', 'Nueva Córdoba', [-31.423, -64.188], [-31.431, -64.1835], [100, 890]],
        ['Av. Vélez Sarsfield', 'Centro', [-31.417, -64.188], [-31.44, -64.196], [100, 1990]],
        ['Av. Colón', 'Alberdi', [-31.411, -64.185], [-31.4, -64.225], [100, 4990]],
        ['Av. Rafael Núñez', 'Cerro de las Rosas', [-31.383, -64.225], [-31.36, -64.242], [3500, 5190]],
      ],
    },
    Rosario: town('Bv. Oroño', 'S2000', [-32.945, -60.65]),
    'Mar del Plata': town('Av. Colón', 'B7600', [-38.005, -57.555]),
    Mendoza: town('Av. San Martín', 'M5500', [-32.89, -68.84]),
    'San Miguel de Tucumán': town('24 de Septiembre', 'T4000', [-26.83, -65.205]),
    Salta: town('Av. Belgrano', 'A4400', [-24.785, -65.41]),
    Posadas: town('Av. Mitre', 'N3300', [-27.37, -55.9]),
    Neuquén: town('Av. Argentina', 'Q8300', [-38.95, -68.06]),
    'Comodoro Rivadavia': town('Av. Rivadavia', 'U9000', [-45.865, -67.49]),
    Ushuaia: town('Av. San Martín', 'V9410', [-54.807, -68.305]),
  },
  VE: {
    Caracas: {
      postalCode: '1060',
      streets: [
        ['Av. Francisco de Miranda', 'Chacao', [10.49, -66.868], [10.496, -66.838], [100, 2980]],
        ['Av. Urdaneta', 'La Candelaria', [10.508, -66.917], [10.505, -66.899], [100, 1980]],
        ['Bulevar de Sabana Grande', 'Sabana Grande', [10.492, -66.887], [10.493, -66.872], [100, 1580]],
        ['Av. Principal de Las Mercedes', 'Las Mercedes', [10.487, -66.864], [10.476, -66.86], [100, 1280]],
        ['Av. José Antonio Páez', 'El Paraíso', [10.488, -66.92], [10.479, -66.95], [100, 3380]],
        ['Calle 3-A', 'La Urbina', [10.489, -66.809], [10.492, -66.801], [100, 980]],
      ],
    },
    Maracaibo: {
      postalCode: '4002',
      streets: [
        ['Av. Bella Vista', 'Bella Vista', [10.656, -71.604], [10.685, -71.609], [100, 3280]],
        ['Av. 5 de Julio', 'Tierra Negra', [10.664, -71.6], [10.66, -71.627], [100, 2980]],
        ['Av. Delicias', 'Las Delicias', [10.645, -71.617], [10.69, -71.623], [100, 4980]],
      ],
    },
    Valencia: town('Av. Bolívar Norte', '2001', [10.19, -68.01]),
    Barquisimeto: town('Av. Lara', '3001', [10.065, -69.32]),
    Mérida: town('Av. Las Américas', '5101', [8.595, -71.145]),
    'San Cristóbal': town('Av. Carabobo', '5001', [7.77, -72.225]),
    'Altagracia de Orituco': town('Troncal 13', '2320', [8.25, -66.5]),
    Barcelona: town('Av. Intercomunal', '6001', [10.13, -64.69]),
    'Ciudad Guayana': town('Av. Las Américas', '8050', [8.3, -62.72]),
  },
};

/** Where people have just moved in: a new housing estate in each country, whose streets no map names yet. */
export const newEstates: Record<CountryCode, Degrees> = {
  EC: [-0.2, -78.46],
  CO: [4.63, -74.085],
  CL: [-33.465, -70.66],
  AR: [-34.609, -58.443],
  VE: [10.462, -66.868],
};
