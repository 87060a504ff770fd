// Checks that one icon that can't be made leaves the others intact. The mock fails for a single
// font family, and the map is imported inside the test because loading it already starts the
// images.
vi.mock('./glyphImage', () => ({
  glyphImage: async (_glyph: string, family: string, size: number, color: string) => {
    if (family === 'kelmoraicons') throw new Error('broken font');
    return { uri: `${family} ${size} ${color}` };
  },
}));

test('an image that fails is missing and holds nothing up', async () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const { iconsLoaded, iconsMap } = await import('./iconsMap');
  await expect(iconsLoaded).resolves.toBe(true);
  expect(iconsMap).not.toHaveProperty('wild');
  // Eighteen names, less the one that failed.
  expect(Object.keys(iconsMap)).toHaveLength(17);
  expect(iconsMap['arrow-back']?.uri).toBe('material 24 #000');
  expect(warn).toHaveBeenCalledOnce();
});
