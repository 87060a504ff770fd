test.each([
  ['android', '8.1', false],
  ['android', '12', true],
  ['ios', '8.1', true],
])('"low_memory" switched on under %s %s is stored as %s', async (platform, osVersion, stored) => {
  vi.resetModules();
  vi.doMock('@/platform/platform', () => ({ platform }));
  vi.doMock('@/platform/device', () => ({ device: { osVersion } }));
  const { settings } = await import('./settingsSlice');
  expect(settings(undefined, { type: 'SET_MISC_SETTING', setting: 'low_memory', value: true }).lowMemory).toBe(stored);
});
