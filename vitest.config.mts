import { readFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { transformAsync } from '@babel/core';
import { defineConfig } from 'vitest/config';
import { BaseSequencer, type TestSpecification } from 'vitest/node';

/** Reanimated's hooks need the worklets that Metro's Babel preset makes. */
const worklets = {
  name: 'worklets',
  async transform(code: string, id: string) {
    if (!/\.[jt]sx?$/.test(id) || !/useAnimated|useDerivedValue|useFrameCallback/.test(code)) return null;
    const out = await transformAsync(code, {
      filename: id,
      babelrc: false,
      configFile: false,
      sourceMaps: true,
      parserOpts: { plugins: id.endsWith('x') ? ['typescript', 'jsx'] : ['typescript'] },
      plugins: ['react-native-worklets/plugin'],
    });
    return { code: out?.code ?? code, map: out?.map };
  },
};

// Packages made for React Native are bundled for the web once (kept in node_modules/.vite); all others run as they are.
const manifest = (dir: string) => JSON.parse(readFileSync(`${import.meta.dirname}/${dir}package.json`, 'utf8'));
const nativePackages = Object.keys(manifest('').dependencies).filter((name) => {
  const peers = manifest(`node_modules/${name}/`).peerDependencies ?? {};
  return 'react-native' in peers || 'expo' in peers;
});
// tests keep in memory what the app keeps on the device
const extensions = ['.memory.ts', '.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'];

/** Projects with long files come first, so that no worker is left with one at the end. */
class LongFilesFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]) {
    const place = ({ project }: TestSpecification) => ['phones', 'firefox', 'e2e'].indexOf(project.name);
    return (await super.sort(files)).sort((a, b) => place(a) - place(b));
  }
}

/** Tests in a browser, on the built app. */
const inBrowser = {
  globalSetup: './e2e/setup.ts',
  testTimeout: 240_000,
  expect: { poll: { timeout: 60_000 } },
  // A browser can fail by itself. `npm test` names a test that needs its second try, which wants mending.
  retry: process.env.RETRY_IN_BROWSERS ? 1 : 0,
};
/** What runs in Firefox. */
const FIREFOX = 'account,backup,campaignByHand,chaosBag,deckList,guide,keyboard,newPlayer,privateWindow';

export default defineConfig({
  plugins: [worklets],
  define: { __DEV__: 'true' },
  resolve: {
    alias: [
      { find: /^react-native(\/.*)?$/, replacement: 'react-native-web' },
      { find: /^@\//, replacement: `${import.meta.dirname}/src/` },
    ],
    mainFields: ['browser', 'module', 'main'],
    extensions,
  },
  test: {
    globals: true,
    silent: 'passed-only',
    // for machines that are busy with other things; a test that hangs is the only one to wait that long
    testTimeout: 60_000,
    env: { EXPO_OS: 'web', EXPO_PUBLIC_TRIAL_CAMPAIGN: 'on' },
    vmMemoryLimit: '1GB',
    // a single worker would run all files of the project "ui" in one page
    maxWorkers: Math.max(2, availableParallelism() - 1),
    sequence: { sequencer: LongFilesFirst },
    projects: [
      { extends: true, test: { name: 'logic', include: ['{src,test,tools,local-backend}/**/*.test.ts'] } },
      {
        extends: true,
        test: {
          name: 'ui',
          include: ['{src,test}/**/*.test.tsx'],
          environment: 'jsdom',
          pool: 'vmForks',
          setupFiles: './test/setup.ts',
          deps: {
            optimizer: {
              client: {
                enabled: true,
                include: ['react-native-web', 'react-native-gesture-handler/ReanimatedSwipeable', ...nativePackages],
                exclude: ['react', 'react-dom'],
                extensions: ['.png'],
                rolldownOptions: {
                  plugins: [worklets],
                  resolve: { extensions },
                  shimMissingExports: true,
                  moduleTypes: { '.png': 'dataurl' },
                },
              },
            },
          },
        },
      },
      { test: { ...inBrowser, name: 'e2e', include: ['e2e/**/*.test.ts'], exclude: ['e2e/privateWindow.test.ts'] } },
      { test: { ...inBrowser, name: 'firefox', include: [`e2e/{${FIREFOX}}.test.ts`] } },
      {
        test: {
          name: 'phones',
          include: ['phones/**/*.test.ts'],
          globalSetup: './phones/setup.ts',
          testTimeout: 240_000,
          hookTimeout: 240_000,
        },
      },
    ],
  },
});
