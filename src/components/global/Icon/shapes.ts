/** Round shapes as path data, so that the drawings can name them. */
export const circle = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0Z`;

export const box = (x: number, y: number, width: number, height: number, r = 4) => {
  const corner = (dx: number, dy: number) => `a${r} ${r} 0 0 1 ${dx} ${dy}`;
  const [across, down] = [width - 2 * r, height - 2 * r];
  return `M${x + r} ${y}h${across}${corner(r, r)}v${down}${corner(-r, r)}h${-across}${corner(-r, -r)}v${-down}${corner(r, -r)}Z`;
};

/** As many corners as rays, and as many between them at the inner radius. */
export const star = (x: number, y: number, outer: number, inner: number, rays: number) =>
  Array.from({ length: 2 * rays }, (_, corner) => {
    const [angle, radius] = [(corner * Math.PI) / rays, corner % 2 ? inner : outer];
    const at = [x + radius * Math.sin(angle), y - radius * Math.cos(angle)];
    return `${corner ? 'L' : 'M'}${at.map((value) => value.toFixed(1)).join(' ')}`;
  }).join('') + 'Z';
