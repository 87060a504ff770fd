import { chromium as browser, type Page } from 'playwright-core';
import { start } from '../../local-backend/server';
import { chromium } from '../browsers.mjs';
import { buildWeb } from '../build.mjs';
import { SCENES, type Scene } from './scenes';

/** Takes the pictures of `scenes.ts` from the running app. `npm run screenshots -- odds` takes those with that word in their path. */

async function take(page: Page, { file, size, top, arrange }: Scene) {
  await arrange(page);
  const marker = top?.(page);
  await marker?.evaluate((element) => element.scrollIntoView({ block: 'start' }));
  // no hover, and fonts, pictures and movements have come to rest
  await page.mouse.move(0, 0);
  await page.waitForTimeout(1500);
  const y = (await marker?.boundingBox())?.y ?? 0;
  await page.screenshot({ path: file, clip: { x: 0, y, ...size }, quality: file.endsWith('.png') ? undefined : 80 });
  console.log(file);
}

async function main(words: string[]) {
  const appDir = process.env.APP_DIR ?? 'dist';
  if (!process.env.APP_DIR) await buildWeb(appDir);
  const server = await start({ appDir });
  const program = await browser.launch({ executablePath: chromium() });
  try {
    for (const scene of SCENES.filter(({ file }) => !words.length || words.some((word) => file.includes(word)))) {
      const { size, top, scale = 1, dark } = scene;
      const page = await program.newPage({
        baseURL: server.url,
        // a part of a screen needs room for the bars above and below it
        viewport: { ...size, height: size.height + (top ? 400 : 0) },
        deviceScaleFactor: scale,
        colorScheme: dark ? 'dark' : 'light',
      });
      await take(page, scene);
      await page.close();
    }
  } finally {
    await program.close();
    await server.close();
  }
}

void main(process.argv.slice(2));
