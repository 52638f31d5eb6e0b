import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';
import { expect } from './shopper.ts';

/**
 * Text and background pairs that the design fixes although their contrast is too low. Any other
 * low-contrast pair fails the check.
 */
const BRAND_COLOURS = [
  '#ffffff on #7bba24', // headers and buttons
  '#ffffff on #80c343', // buttons, chosen chips
  '#ffffff on #649b31', // discount badges
  '#ffffff on #999999', // blocked buttons
  '#ffffff on #5aa01a', // the green hello bar
  '#609232 on #f2f9ec', // its button
  '#7bba24 on #ffffff', // the titles of the video and products-trail blocks, order statuses
  '#70ad47 on #f8f8f8', // the title of a content page's text
  '#ff4d4d on #ffffff', // unmet password requirements
  '#80c343 on #f8fbf4', // order numbers in unread notifications
  '#999999 on #ffffff', // placeholders of the ticket form
  '#acaba9 on #ffffff', // its character counter, the numbers of later trade-in steps
  '#7ebf4b on #ffffff', // "Voltar" on the ticket outcome screens
  '#ffffff on #7ebf4b', // the ticket form's button
  '#ffffff on #7bba25', // "Ver detalhes" of a new ticket
  '#6ea5f8 on #ffffff', // the number of tickets
  '#656565 on #e0e0e0', // the status of a closed ticket
  '#eb8e00 on #fbe7cc', // the status of an open ticket
  '#ffffff on #ec7b18', // count badges
  '#ec7b18 on #ffffff', // statuses of pending orders, the attribute comparison
  '#999999 on #f8f8f8', // captions under chat bubbles
  '#ea7b26 on #ffffff', // the warning before leaving the chat queue
  '#cecece on #ffffff', // later steps of a trade-in
  '#609232 on #ffffff', // links, chips
  '#80c343 on #ffffff', // the title and the links of the notice to companies
];

async function seriousViolations(page: Page): Promise<string[]> {
  const { violations } = await new AxeBuilder({ page })
    .options({ resultTypes: ['violations'] })
    // Legacy mode avoids opening a second page for the report, which is slower than the check.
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

/** Checks that the screen, or its open dialog, has no serious accessibility violation. */
export const expectAccessible = (page: Page) =>
  // Poll, because a screen may still be sliding or fading in.
  expect
    .configure({ soft: true })
    .poll(() => seriousViolations(page))
    .toEqual([]);

/** Checks that the focus is inside the open dialog and the rest of the page is inert. */
export async function expectFocusInDialog(page: Page) {
  await expect(page.getByRole('dialog').locator(':focus')).toHaveCount(1);
  await expect(page.locator('#root')).toHaveJSProperty('inert', true);
}

/** Checks that a text is announced through a live region. */
export const expectAnnounced = (page: Page, text: string | RegExp) =>
  expect(page.getByRole('status').or(page.getByRole('alert')).getByText(text)).toBeVisible();
