/*
 * Picks a ticket subject in the open form, checking accessibility while the list is fully in view
 * and ending once its prompt is hidden.
 */
import type { Page } from '@playwright/test';
import { expectAccessible } from '../accessibility.ts';
import { expect } from '../shopper.ts';
import { button, press } from './controls.ts';

export async function chooseSubject(page: Page, subject: string) {
  await press(page, /Selecione um assunto/);
  await expect(button(page, 'Troca')).toBeInViewport({ ratio: 1 });
  await expectAccessible(page);
  await press(page, subject);
  await expect(page.getByText('Escolha um assunto')).toBeHidden();
}
