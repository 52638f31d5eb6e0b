/*
 * Holds Lia's details and the steps that create her account; `signUp` ends with `pasteCode`, which
 * also works alone wherever the six code boxes are shown.
 */
import type { Page } from '@playwright/test';
import { MAILED_CODE, newcomer } from '../../sandbox/customers/data/customers.ts';
import { field, fill, press } from './controls.ts';

export const EMAIL = 'lia@exemplo.com.br';
export const PASSWORD = 'Lia&rocha1';

export const PERSON = {
  'Nome*': ' Lia ',
  'Sobrenome*': 'Rocha',
  'CPF*': newcomer.cpf,
  'Data de nascimento*': newcomer.birthDate,
};

export const ACCOUNT = {
  'E-mail*': EMAIL,
  'Telefone*': '11987654321',
  'Senha*': PASSWORD,
  'Confirmar senha*': PASSWORD,
};

export async function pasteCode(page: Page) {
  await field(page, 'Dígito 1 de 6').focus();
  // `insertText` delivers the whole code in one input event without key presses, so the first box
  // has to spread the digits over the others.
  await page.keyboard.insertText(MAILED_CODE);
  await press(page, 'Verificar e-mail');
}

/** Creates Lia's account, starting on the login page or sheet. */
export async function signUp(page: Page) {
  await page
    .getByText(/^Crie uma (aqui|agora)/)
    .filter({ visible: true })
    .click();
  await fill(page, PERSON);
  await press(page, 'Continuar');
  await fill(page, ACCOUNT);
  await press(page, 'Criar conta');
  await pasteCode(page);
}
