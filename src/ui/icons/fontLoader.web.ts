/** The browser fetches the file of a known font as soon as a text is set in it. */
export const FONTS_COME_WHEN_USED = true;

const known = new Map<string, { file: string | number; face: FontFace }>();

export function addFont(name: string, file: string | number): () => Promise<void> {
  const before = known.get(name);
  let face = before?.face;
  if (!face || before?.file !== file) {
    // Another language may want another file under the same name.
    if (face) document.fonts.delete(face);
    face = new FontFace(name, `url(${JSON.stringify(file)})`, { display: 'block' });
    document.fonts.add(face);
    known.set(name, { file, face });
  }
  const added = face;
  return async () => void (await added.load());
}
