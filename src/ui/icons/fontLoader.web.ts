/** The browser fetches the file of a known font as soon as a text is set in it. */
export const FONTS_COME_WHEN_USED = true;

/** As long as browsers hide a text whose font is on the way. They draw it again when the font comes later. */
export const FONT_PATIENCE = 3000;

const known = new Map<string, { file: string | number; face: FontFace }>();

export function addFont(name: string, file: string | number): () => Promise<void> {
  let face = known.get(name)?.face;
  // a face that has failed never asks again
  if (!face || face.status === 'error') {
    if (face) document.fonts.delete(face);
    // a bold file that doesn't say so would be thickened once more in bold text
    const weight = name.includes('-Bold') ? '700' : '400';
    face = new FontFace(name, `url(${JSON.stringify(file)})`, { display: 'block', weight });
    document.fonts.add(face);
    known.set(name, { file, face });
  }
  const added = face;
  return async () => void (await added.load());
}

window.addEventListener('online', () => {
  for (const [name, { file }] of known) addFont(name, file);
});
