import { chromium } from 'playwright-core';
import type { TestProject } from 'vitest/node';
import { start } from '../local-backend/server';
import { chromium as findChromium, firefox as findFirefox } from '../tools/browsers.mjs';

declare module 'vitest' {
  interface ProvidedContext {
    url: string;
    /** Where the one Chromium of all test files listens; in the tests for Firefox there is none. */
    browser: string;
    /** Path of the program, for tests that need a browser with other settings. */
    chromium: string;
    /** Path of the program, in the tests for Firefox only. */
    firefox: string | undefined;
  }
}

/** What a new Chromium window prepares for its address bar, which takes two seconds of processor time. */
const ADDRESS_BAR = 'WebUIOmniboxPopup,WebUIOmniboxAimPopup';

/** The driver has a list too, which one of ours would replace. */
async function disabledFeatures(executablePath: string) {
  const browser = await chromium.launchServer({ executablePath });
  const list = browser.process().spawnargs.find((arg) => arg.startsWith('--disable-features='));
  await browser.close();
  return `${list ?? '--disable-features='},${ADDRESS_BAR}`;
}

/** Serves the exported app as `npm start` does, and has a browser ready; what it returns ends both. */
export default async function setup(project: TestProject) {
  const server = await start({ port: 0, appDir: process.env.APP_DIR ?? 'dist' });
  project.provide('url', server.url);
  const inFirefox = project.name === 'firefox';
  project.provide('firefox', inFirefox ? findFirefox() : undefined);
  if (inFirefox) return server.close;

  const executablePath = findChromium();
  const browser = await chromium.launchServer({
    executablePath,
    args: [
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-sync',
      '--disable-quic',
      await disabledFeatures(executablePath),
    ],
  });
  project.provide('browser', browser.wsEndpoint());
  project.provide('chromium', executablePath);
  return async () => {
    await browser.close();
    await server.close();
  };
}
