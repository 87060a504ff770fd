import { execSync } from 'node:child_process';
import { chromium } from 'playwright-core';
import type { TestProject } from 'vitest/node';
import { start } from '../local-backend/server';

declare module 'vitest' {
  interface ProvidedContext {
    url: string;
    browser: string;
    /** Path of the program, for tests that need a browser with other settings. */
    chromium: string;
  }
}

/** Serves the exported app as `npm start` does, and starts one browser for all test files; what it returns ends both. */
export default async function setup(project: TestProject) {
  const server = await start({ port: 0, appDir: process.env.APP_DIR ?? 'dist' });
  const executablePath = process.env.CHROMIUM ?? execSync('command -v chromium').toString().trim();
  const browser = await chromium.launchServer({
    executablePath,
    args: ['--disable-background-networking', '--disable-component-update', '--disable-sync', '--disable-quic'],
  });
  project.provide('url', server.url);
  project.provide('browser', browser.wsEndpoint());
  project.provide('chromium', executablePath);
  return async () => {
    await browser.close();
    await server.close();
  };
}
