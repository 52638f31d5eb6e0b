/*
 * Takes a shopper through a search, or from the cart to a paid order. `addFirstAddress` ends on
 * the cart page, where `payByPix` starts, so the two can run one after the other.
 */
import type { Page } from '@playwright/test';
import { expectAnnounced } from '../accessibility.ts';
import { expect } from '../shopper.ts';
import { field, fill, press } from './controls.ts';

export async function search(page: Page, text: string) {
  await press(page, /^Pesquisar/);
  await page.getByRole('textbox', { name: 'Pesquisar' }).fill(text);
  await page.keyboard.press('Enter');
}

/** Adds Avenida Paulista, 1000 from the cart of a customer without addresses. */
export async function addFirstAddress(page: Page, receiver: string) {
  await page.getByText('Cadastrar endereço').click();
  await fill(page, { 'Destinatário*': receiver, 'CEP*': '01310100' });
  await press(page, 'Confirmar');
  // The street isn't typed: the page fills it in after the postal code is confirmed. Waiting for
  // it keeps the number from being entered too early.
  await expect(field(page, 'Endereço*')).toHaveValue('Avenida Paulista');
  await fill(page, { 'Número*': '1000' });
  await press(page, 'Salvar Endereço');
  await expect(page).toHaveURL('/carrinho');
}

/** Goes from the cart to the purchase result, with express delivery. */
export async function payByPix(page: Page) {
  await page
    .getByRole('checkbox', { name: /Expressa/ })
    .first()
    .click();
  await press(page, 'Continuar');
  // Waits until the total appears in four places, hidden ones included, before choosing the
  // payment.
  await expect(page.getByText(/^Total R\$/)).toHaveCount(4);
  await page.getByRole('radio', { name: /PIX/ }).click();
  await press(page, 'Finalizar compra');
  await expectAnnounced(page, 'foi concluído com sucesso!');
}

export const orderTimeline = (page: Page) =>
  page.getByRole('list', { name: 'Andamento do pedido' }).getByRole('listitem');
