import axe from 'axe-core';
import type { Page } from 'playwright-core';
import { expect } from 'vitest';

/** Screen readers lead from heading to heading, and a missing level sounds like a missing part. */
const ALSO = ['heading-order'];

/** What axe-core finds serious or critical on the page as it is now. Contrast is left out: the game sets the colours. */
async function accessibilityFaults(page: Page): Promise<string[]> {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe.source);
  const violations = await page.evaluate(async () => {
    const { run } = (window as unknown as { axe: typeof axe }).axe;
    const options = { rules: { 'color-contrast': { enabled: false } }, resultTypes: ['violations' as const] };
    return (await run(document, options)).violations;
  });
  return violations
    .filter(({ id, impact }) => impact === 'serious' || impact === 'critical' || ALSO.includes(id))
    .flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html.replace(/ (class|style)="[^"]*"/g, '')}`));
}

/** Call it along a test's road, once a screen has come to rest. */
export async function expectAccessible(page: Page): Promise<void> {
  expect(await accessibilityFaults(page)).toEqual([]);
}
