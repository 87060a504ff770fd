/** The small part of an animation document that anyone here reads: nested lists and objects. */
export type LottieDocument = Record<string, unknown>;

type Step = Record<string | number, unknown>;

function channels(color: string): number[] {
  const hex = /^#(?:([\da-f]{3,4})|([\da-f]{6})(?:[\da-f]{2})?)$/i.exec(color.trim());
  const digits = hex?.[2] ?? hex?.[1]?.slice(0, 3).replace(/./g, '$&$&');
  if (digits) return [0, 2, 4].map((at) => Number.parseInt(digits.slice(at, at + 2), 16));
  const rgb = /^rgba?\(\s*(\d+)\s*,\s*(\d+)\s*,\s*(\d+)/i.exec(color.trim());
  return rgb ? rgb.slice(1, 4).map(Number) : [0, 0, 0];
}

/**
 * A copy of the document with colours put in by their path ("layers.4.shapes.0.it.1.c.k"). A colour there is a list of
 * red, green, blue and alpha from 0 to 1; alpha stays. A colour that can't be read counts as black.
 */
export function colorizeLottie<T extends LottieDocument>(document: T, colors: Record<string, string | undefined>): T {
  const copy: T = JSON.parse(JSON.stringify(document));
  for (const [path, color] of Object.entries(colors)) {
    if (!color) continue;
    const steps = path.split('.');
    let at = copy as Step;
    steps.forEach((step, i) => {
      at[step] ??= i + 1 === steps.length || /^\d+$/.test(steps[i + 1] ?? '') ? [] : {};
      at = at[step] as Step;
    });
    channels(color).forEach((value, i) => {
      at[i] = Math.round((value * 100) / 255) / 100;
    });
  }
  return copy;
}
