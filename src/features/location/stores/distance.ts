/** Kilometres as people say them: 0.35 is 350 metres. */
export function getDistance(kilometres: number): { distance: number; unit: 'm' | 'km' } {
  if (kilometres >= 1) return { distance: kilometres, unit: 'km' };
  // 0.57 * 1000 would read 569.9999999999999.
  return { distance: Number((kilometres * 1000).toPrecision(12)), unit: 'm' };
}
