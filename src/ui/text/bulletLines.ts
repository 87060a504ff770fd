import type { Found, Inline } from './markup';

interface BulletLine {
  /** Absent for the text between the points. */
  bullet?: Found;
  /** A point below another one. */
  nested: boolean;
  text: Inline[];
}

const isBullet = (node: Inline | undefined): node is Found =>
  typeof node === 'object' && node.key === 'kelmoraIcon' && (node.value === 'bullet' || node.value === 'guide_bullet');

/** The lines of a paragraph, each without the bullet that it begins with; nothing when it has no bullet. */
export function bulletLines(paragraph: readonly Inline[]): BulletLine[] | undefined {
  if (!paragraph.some(isBullet)) return undefined;
  const lines: Inline[][] = [[]];
  for (const node of paragraph) {
    const parts = typeof node === 'string' ? node.split('\n') : [node];
    for (const [i, part] of parts.entries()) {
      if (i) lines.push([]);
      if (part) lines.at(-1)?.push(part);
    }
  }
  return lines.map((line) => {
    const [first] = line;
    const indented = typeof first === 'string' && !first.trim();
    const [bullet, start = '', ...rest] = indented ? line.slice(1) : line;
    if (!isBullet(bullet)) return { nested: false, text: line };
    return { bullet, nested: indented, text: [typeof start === 'string' ? start.trimStart() : start, ...rest] };
  });
}
