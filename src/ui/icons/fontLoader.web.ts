/** The browser fetches the file of a known font as soon as a text is set in it. */
export const FONTS_COME_WHEN_USED = true;

const faces = new Map<string, FontFace>();

export function addFont(name: string, file: string | number): () => Promise<void> {
  const key = `${name} ${file}`;
  let face = faces.get(key);
  if (!face) {
    face = new FontFace(name, `url(${JSON.stringify(file)})`, { display: 'block' });
    faces.set(key, face);
    document.fonts.add(face);
  }
  const added = face;
  return async () => void (await added.load());
}
