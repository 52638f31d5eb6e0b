import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';
import { expect } from './shopper.ts';

/**
 * Text on its ground in colours that the design fixes. They are a little pale by the rules for
 * contrast; any other pair that is too pale is a fault of the app.
 */
const BRAND_COLOURS = [
  '#ffffff on #7bba24', // headers and buttons
  '#ffffff on #80c343', // buttons, chosen chips
  '#ffffff on #649b31', // discount badges
  '#ffffff on #999999', // buttons that tell why they can't be used
  '#609232 on #ffffff', // links, chips
  '#80c343 on #ffffff', // the title and the links of the notice to companies
];

async function seriousViolations(page: Page): Promise<string[]> {
  const { violations } = await new AxeBuilder({ page })
    .options({ resultTypes: ['violations'] })
    // Without a second page for its report, which takes longer than the check itself.
    .setLegacyMode()
    .analyze();
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) =>
      nodes.map(({ any: [check], html }) => {
        const { fgColor, bgColor } = check?.data ?? {};
        return { what: fgColor ? `${fgColor} on ${bgColor}` : id, html };
      }),
    )
    .filter(({ what }) => !BRAND_COLOURS.includes(what))
    .map(({ what, html }) => `${what}: ${html}`);
}

/** Checks that nothing on this screen, or in its open dialog, keeps anybody from using it. */
export const expectAccessible = (page: Page) =>
  // A screen that is still moving in, or fading, is asked again.
  expect
    .configure({ soft: true })
    .poll(() => seriousViolations(page))
    .toEqual([]);

/** Checks that whoever can't see the screen is in the dialog that has just opened, and in nothing else. */
export async function expectFocusInDialog(page: Page) {
  await expect(page.getByRole('dialog').locator(':focus')).toHaveCount(1);
  await expect(page.locator('#root')).toHaveJSProperty('inert', true);
}

/** Checks that a result is read out, wherever the screen reader is. */
export const expectAnnounced = (page: Page, text: string | RegExp) =>
  expect(page.getByRole('status').or(page.getByRole('alert')).getByText(text)).toBeVisible();
