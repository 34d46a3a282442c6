/*
 * Draws the services as vector graphics in the palette's colours. Callers pick a drawing by its
 * service from serviceDrawings, while Signal chooses its own small mark. The larger drawings swap
 * red and white to suit the ground they stand on.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg';

import { $palette } from '@/styles/palette';

import { type Service } from './serviceChoice';

const { white, red1: red } = $palette;
/**
 * Used alike on red and on white, which is why the golden parts do not depend on onRed.
 */
const golden = 'hsla(42, 100%, 60%, 1)';

interface DrawingProps {
  /** The drawing stands on red, or on white. */
  onRed?: boolean;
  /**
   * This is the width; the height follows as three quarters of it, like the 64 by 48 view box. A
   * size of 104 gives a height of 78, so nothing is squeezed or padded.
   */
  size?: number;
}

/** A scooter with a warm box on its back. */
const Scooter = ({ onRed, size = 64 }: DrawingProps) => {
  // The gap has the colour of the ground, so the hubs look like holes in the wheels: red in a
  // white scooter on red, white in a red one on white.
  const [body, gap] = onRed ? [white, red] : [red, white];
  return (
    <Svg width={size} height={(size * 3) / 4} viewBox="0 0 64 48" fill="none" aria-hidden>
      <Rect x={3} y={4} width={23} height={18} rx={3} fill={golden} />
      <Path d="M9 9v8M14.5 9v8M20 9v8" stroke={red} strokeWidth={2.6} strokeLinecap="round" />
      <Path
        d="M6 24h25a3 3 0 0 1 3 3l1 8h7l4-22h-4a2 2 0 0 1 0-4h6a3 3 0 0 1 3 3.5l-1 5c6 4 9 10 9 17h-6a9 9 0 0 0-9 3H27a10 10 0 0 0-20-1H2a14 14 0 0 1 4-12.5Z"
        fill={body}
      />
      <Circle cx={17} cy={39} r={7.5} fill={body} />
      <Circle cx={17} cy={39} r={3} fill={gap} />
      <Circle cx={53} cy={39} r={7.5} fill={body} />
      <Circle cx={53} cy={39} r={3} fill={gap} />
    </Svg>
  );
};

/** A paper bag, ready to go. */
const Bag = ({ onRed, size = 64 }: DrawingProps) => (
  <Svg width={size} height={(size * 3) / 4} viewBox="0 0 64 48" fill="none" aria-hidden>
    <Path
      d="M24 14V9a8 8 0 0 1 16 0v5"
      stroke={onRed ? white : red}
      strokeWidth={3.4}
      strokeLinecap="round"
    />
    <Path d="M13 13h38l2.5 31a2.5 2.5 0 0 1-2.5 2.5H13A2.5 2.5 0 0 1 10.5 44Z" fill={onRed ? white : red} />
    <Path d="M13 13h38l.5 6h-39Z" fill={golden} />
    <Path
      d="M25 26v11M32 26v11M39 26v11"
      stroke={onRed ? red : white}
      strokeWidth={4}
      strokeLinecap="round"
    />
  </Svg>
);

/**
 * The Record type makes a new Service fail to compile until it has a drawing, and typeof Bag holds
 * every drawing to the same props.
 */
export const serviceDrawings: Record<Service, typeof Bag> = { delivery: Scooter, pickup: Bag };

/** Above the scooter the place where it is going, above the bag the steam of what is in it. */
export const Signal = ({ service }: { service: Service }) => (
  <Svg width={24} height={20} viewBox="0 0 24 20" fill="none" aria-hidden>
    {service === 'delivery' ? (
      <Path
        d="M12 20S5 13.5 5 8a7 7 0 0 1 14 0c0 5.5-7 12-7 12Zm0-9.5a2.5 2.5 0 1 0 0-5 2.5 2.5 0 0 0 0 5Z"
        fill={golden}
        fillRule="evenodd"
      />
    ) : (
      <Path
        d="M6 18c-3-4 3-6 0-10M12 17c-3-5 3-8 0-13M18 18c-3-4 3-6 0-10"
        stroke={golden}
        strokeWidth={2.4}
        strokeLinecap="round"
      />
    )}
  </Svg>
);
