/*
 * Draws each coupon as an SVG ticket when its address is asked for. The route finds the coupon by
 * id in a list of all countries' coupons, writes its badge and title in the country's words, and
 * places the dish beside them. Fonts are read once, at the first picture, and serve both to
 * measure the text and to turn it into outlines.
 */
import { readFileSync } from 'node:fs';

import opentype, { type Font } from 'opentype.js';

import { notFound } from '../../apiError';
import { sendPicture } from '../../sendPicture';
import { type Sandbox } from '../../server';
import { serve } from '../catalogue/pictures/draw';
import { countryCodes, markets } from '../countries';
import { couponIdIn, sayCouponIn } from './buildCoupons';
import { appCoupons, storeCategories } from './seeds';

/**
 * Relative to the working directory, so the process must start where node_modules is.
 */
const folder = 'node_modules/@expo-google-fonts/barlow-condensed';

/** Letters are drawn as shapes: a picture can't count on the typefaces of a phone. */
let fonts: { loud: Font; plain: Font } | undefined;
const loadFonts = () => {
  const read = (name: string) => {
    // A Buffer can be a window on a larger block of memory, so only its own bytes are cut out for
    // the parser.
    const { buffer, byteOffset, byteLength } = readFileSync(`${folder}/${name}/BarlowCondensed_${name}.ttf`);
    return opentype.parse(buffer.slice(byteOffset, byteOffset + byteLength));
  };
  fonts ??= { loud: read('800ExtraBold_Italic'), plain: read('600SemiBold') };
  return fonts;
};

const write = (font: Font, text: string, x: number, y: number, size: number, fill: string) => {
  const steps = font.getPath(text, x, y, size).commands.map((command) => {
    // SVG wants the control points before the end point. The command that closes a shape has no
    // points and leaves just its letter.
    const points = [
      ...('x1' in command ? [command.x1, command.y1] : []),
      ...('x2' in command ? [command.x2, command.y2] : []),
      ...('x' in command ? [command.x, command.y] : []),
    ];
    return command.type + points.map((number) => number.toFixed(1)).join(' ');
  });
  return `<path fill="${fill}" d="${steps.join('')}"/>`;
};

/** As many words in each line as fit. */
function breakLines(font: Font, text: string, size: number, width: number): string[] {
  // An amount stays beside its symbol.
  return text.split(/(?<![$F]) (?!%)/).reduce<string[]>((lines, word) => {
    // A word that is wider than the line by itself still gets a line of its own; words are never
    // cut.
    const longer = lines.length ? `${lines.at(-1)} ${word}` : word;
    return lines.length && font.getAdvanceWidth(longer, size) <= width
      ? [...lines.slice(0, -1), longer]
      : [...lines, word];
  }, []);
}

/** Ground, the disc behind the dish, and the letters. */
const looks = [
  ['#d6002a', '#ff4961', '#fff'],
  ['#ffc83d', '#ffe08a', '#3a0a12'],
  ['#3a0a12', '#7c1226', '#ffe9d6'],
  ['#ff7a3c', '#ffb38a', '#3a0a12'],
] as const;

/**
 * Worked out once, when the module loads, as the ids of the seeds don't change.
 */
const all = countryCodes.flatMap((code) =>
  [...appCoupons, ...storeCategories.flatMap(({ coupons }) => coupons)].map((seed) => ({
    code,
    seed,
    id: couponIdIn(markets[code], seed),
  })),
);

/** A ticket with what it gives in large letters, and the dish beside it. */
function drawCoupon(couponId: number): string | undefined {
  const coupon = all.find(({ id }) => id === couponId);
  if (!coupon) return undefined;
  const { code, seed } = coupon;
  const { loud, plain } = loadFonts();
  // The seed's id picks the colours, so a coupon looks alike in every country: 101 % 4 is 1, the
  // yellow ground.
  const [ground, disc, ink] = looks[seed.id % looks.length] ?? looks[0];

  const badge = sayCouponIn(code, seed.badge);
  // Shrinks a badge that is wider than 318 at size 112: one of 400 gets 112 * 318 / 400, about 89.
  // Narrower ones stay at 112.
  const badgeSize = Math.min(112, (112 * 318) / loud.getAdvanceWidth(badge, 112));
  const lines = breakLines(plain, sayCouponIn(code, seed.title), 34, 318);
  // Centres badge and title on the middle, 200. With two lines and a full badge the block is 76 +
  // 80.64 + 26 high, so it starts at about 109 and the badge stands on about 189.
  const top = 200 - (lines.length * 38 + badgeSize * 0.72 + 26) / 2;
  const baseline = top + badgeSize * 0.72;
  // Nine notches along each side, from 28 to 372, as far from the top as from the bottom.
  const holes = Array.from({ length: 9 }, (_, index) => 28 + index * 43)
    .map((y) => `<circle cx="0" cy="${y}" r="13"/><circle cx="720" cy="${y}" r="13"/>`)
    .join('');

  // In the mask white shows and black hides, so the notches are real holes through which the page
  // is seen.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="720" height="400" viewBox="0 0 720 400">
<mask id="edge"><rect width="720" height="400" rx="22" fill="#fff"/><g fill="#000">${holes}</g></mask>
<g mask="url(#edge)">
<rect width="720" height="400" fill="${ground}"/>
<circle cx="560" cy="200" r="188" fill="${disc}"/>
<path d="M372 22 V378" stroke="${ink}" stroke-width="3" stroke-dasharray="2 12" stroke-linecap="round" opacity="0.35"/>
<g transform="translate(390 32) scale(0.84)">${serve(seed.dish)}</g>
${write(loud, badge, 32, baseline, badgeSize, ink)}
${lines.map((line, index) => write(plain, line, 34, baseline + 46 + index * 38, 34, ink)).join('\n')}
</g>
</svg>`;
}

export function addCouponPictures({ http }: Sandbox): void {
  http.get<{ Params: { id: string } }>('/pictures/coupons/:id.svg', async ({ params }, reply) => {
    // An id that isn't a number becomes NaN, which equals no id, and so ends in the same 404 as an
    // unknown one.
    const picture = drawCoupon(Number(params.id));
    if (!picture) throw notFound('There is no such picture');
    return sendPicture(reply, picture);
  });
}
