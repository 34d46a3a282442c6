/*
 * Draws square country flags from layers of colour. Helpers compute the paths of stripes and
 * stars, the table lists them for each country, and Flag paints them in that order, so later
 * layers cover earlier ones.
 */
import { type CountryCode } from '@crunvo/records';
import Svg, { Path } from 'react-native-svg';

/** Colour and outline, from the back to the front, on a square of 24. */
type Layer = [fill: string, outline: string];

/**
 * Spans the full width between two heights: from 12 to 18 gives M0 12h24v6H0Z.
 */
const band = (fill: string, from: number, to: number): Layer => [fill, `M0 ${from}h24v${to - from}H0Z`];

const star = (x: number, y: number, radius: number, rays = 5, depth = 0.6): string => {
  // Corners alternate between tip and notch, clockwise from the top. For star(6, 6.2, 3.8) the
  // first lies at 6.00 2.40, and the notches at a radius of 3.8 × 0.4 = 1.52.
  const corners = Array.from({ length: 2 * rays }, (_, index) => {
    const [angle, length] = [(index * Math.PI) / rays, index % 2 ? radius * (1 - depth) : radius];
    return `${(x + length * Math.sin(angle)).toFixed(2)} ${(y - length * Math.cos(angle)).toFixed(2)}`;
  });
  return `M${corners.join('L')}Z`;
};

const yellow = '#ffd100';
const skyBlue = '#74acdf';
const white = '#ffffff';

/**
 * Outlines must differ within a flag, since Flag uses them as React keys.
 */
const flags: Record<CountryCode, Layer[]> = {
  EC: [
    band(yellow, 0, 12),
    band('#0072ce', 12, 18),
    band('#ef3340', 18, 24),
    [
      '#6b4a2b',
      'M12 7.5c1.6-2 3.7-2.2 5.2-1.4-1.2 1.5-2.6 2.4-4 2.7h-2.4c-1.4-.3-2.8-1.2-4-2.7 1.5-.8 3.6-.6 5.2 1.4Z',
    ],
    ['#a5d8f3', 'M12 8.5c1.9 0 3 1.5 3 3.7s-1.1 3.8-3 3.8-3-1.6-3-3.8 1.1-3.7 3-3.7Z'],
    ['#3f8f4f', 'm9.1 13 2.9-2.7 2.9 2.7c-.3 1.8-1.4 3-2.9 3s-2.6-1.2-2.9-3Z'],
  ],
  CO: [band(yellow, 0, 12), band('#003893', 12, 18), band('#ce1126', 18, 24)],
  VE: [
    band(yellow, 0, 8),
    band('#00247d', 8, 16),
    band('#cf142b', 16, 24),
    ...Array.from({ length: 8 }, (_, index): Layer => {
      // Steps of 20 degrees, from -70 to 70, spread the eight stars evenly over an arc.
      const angle = ((index - 3.5) * Math.PI) / 9;
      return [white, star(12 + 7.5 * Math.sin(angle), 17.5 - 7.5 * Math.cos(angle), 1.1)];
    }),
  ],
  CL: [band(white, 0, 12), band('#d52b1e', 12, 24), ['#0039a6', 'M0 0h12v12H0Z'], [white, star(6, 6.2, 3.8)]],
  AR: [
    band(skyBlue, 0, 8),
    band(white, 8, 16),
    band(skyBlue, 16, 24),
    ['#f6b40e', star(12, 12, 3.4, 16, 0.35)],
  ],
};

/** A country without a drawing shows Ecuador's. */
export function Flag({ code, size }: { code: string | undefined; size: number }) {
  // The cast only satisfies the lookup; unknown and undefined codes both reach the fallback.
  const layers = flags[code as CountryCode] ?? flags.EC;
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      {layers.map(([fill, outline]) => (
        <Path key={outline} fill={fill} d={outline} />
      ))}
      {/* Keeps a white flag apart from a white page. */}
      <Path d="M0 0h24v24H0Z" fill="none" stroke="#000000" strokeOpacity={0.15} />
    </Svg>
  );
}
