// Reloads the settings slice for each Android version, because the platform check has to see the
// mocked device; on 8.1 the switch is inverted, so true becomes false.
test.each([
  ['8.1', false],
  ['12', true],
])('"low_memory" switched on under Android %s is stored as %s', async (osVersion, stored) => {
  vi.resetModules();
  vi.doMock('@/platform/androidVersion', () => import('@/platform/androidVersion.android'));
  vi.doMock('@/platform/device', () => ({ device: { osVersion } }));
  const { settings } = await import('./settingsSlice');
  expect(settings(undefined, { type: 'SET_MISC_SETTING', setting: 'low_memory', value: true }).lowMemory).toBe(stored);
});
