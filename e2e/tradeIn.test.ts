/*
 * Walks through a notebook trade-in from the terms to the confirmation, then checks how the
 * screens recover from failed loads and moves through the history. The first test is one
 * continuous story: each step begins on the screen where the last one ended, so the steps cannot
 * be reordered or run alone. Helpers find controls by their visible names, while the sandbox's log
 * and state show what was sent. The log grows across the steps, so an added request changes the
 * counts expected later.
 */
import { readFileSync } from 'node:fs';
import type { Page } from '@playwright/test';
import type { Sandbox } from '../sandbox/createSandbox.ts';
import { expectAccessible } from './accessibility.ts';
import { expect, test } from './shopper.ts';
import { pressBack } from './steps/controls.ts';

const { step } = test;
/**
 * The order is that of the photo slots and of the images in the final request.
 */
const SIDES = ['screen', 'keyboard', 'front', 'back', 'left', 'right', 'top', 'bottom'];
const picture = (side: string) => `src/assets/tradeIn/notebook-${side}.png`;

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const press = (page: Page, name: string) => button(page, name).first().click();
const next = (page: Page) => button(page, 'Próximo passo');
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
/**
 * Hidden copies of a text are left out, because an expectation on a locator with two matches
 * fails.
 */
const text = (page: Page, shown: string) => page.getByText(shown).filter({ visible: true });
const sees = (page: Page, shown: string) => expect(text(page, shown)).toBeVisible();
/**
 * Unlike button, this matches a part of the name and ignores case, so "marca" finds "Qual é a
 * marca?".
 */
const question = (page: Page, name: string) => page.getByRole('button', { name });
const choose = (page: Page, name: string) => page.getByRole('radio', { name }).click();
/**
 * Bodies stay as text, because some of these requests are JSON and others are form-encoded.
 */
const bodies = (shop: Sandbox, route: string) => shop.requests(route).map(({ body }) => body);

async function answer(page: Page, topic: string, option: string) {
  await question(page, topic).click();
  await press(page, option);
}

/**
 * The answers go in the order of the questions, as a later question shows only once the earlier
 * ones are answered. The last answer is what enables the next step.
 */
async function describeNotebook(page: Page) {
  await answer(page, 'marca', 'Norv');
  await answer(page, 'modelo', 'Alísio 14"');
  await answer(page, 'processador', 'Tarsus T6');
  await answer(page, 'memória', '8 GB');
  await expect(next(page)).toBeDisabled();
  await answer(page, 'armazenamento', 'SSD de 256 GB');
}

async function describeCondition(page: Page) {
  // Picks one option for each of the three condition questions, by a part of its label.
  for (const name of ['Liga e funciona', 'Sem riscos', 'marcas de uso']) await choose(page, name);
}

test('a guest trades in her notebook', async ({ page, shop }) => {
  test.slow();
  await step('reads the terms', async () => {
    await page.goto('/menu');
    await page.getByRole('link', { name: 'Troca Inteligente' }).click();
    await press(page, 'Sistemática da ação');
    await sees(page, '72 horas úteis');
    await expectAccessible(page);
    await press(page, 'Iniciar Troca Inteligente');
  });

  await step('describes the equipment; a changed answer drops the later ones', async () => {
    await question(page, 'marca').click();
    // Two requests were made before the shopper chose anything: an empty one, then one with 102,
    // the answer that the final order lists as "Notebook".
    expect(bodies(shop, '/specs')).toEqual(['{}', '{"answer":"102"}']);
    await expectAccessible(page);
    // Two quick clicks must count as one choice, leaving the model free to be answered next.
    await button(page, 'DELL').dblclick();
    await answer(page, 'modelo', 'Gamer 15,6"');
    await expect(question(page, 'processador')).toBeVisible();
    // A new brand makes the chosen model meaningless, so the model is asked again and the
    // processor question disappears until then.
    await answer(page, 'marca', 'HP');
    await expect(button(page, 'Qual é o modelo?')).toBeVisible();
    await expect(question(page, 'processador')).toBeHidden();
    await describeNotebook(page);
    await expectAccessible(page);
    await next(page).click();
  });

  await step('gets a price, and none while the quotation fails', async () => {
    await describeCondition(page);
    await sees(page, 'R$ 850,50');
    const quotations = bodies(shop, '/quotation/').map((body) => new URLSearchParams(body));
    // One quotation for three choices: the price is requested only when the condition is complete.
    // Each question's number maps to the number of its answer, with HP's answers and nothing left
    // of the first brand.
    expect(quotations.map((form) => JSON.parse(form.get('equip')!))).toEqual([
      {
        components: { 1: '102', 2: '201', 20: '2003', 3: '303', 4: '402', 5: '503' },
        condition: { 51: '5101', 52: '5201', 53: '5302' },
      },
    ]);
    await expectAccessible(page);
    // The changed condition meets the failure. The old price must go with it, or the shopper could
    // continue with a value that no longer fits her answers.
    shop.fault('/quotation/', { status: 500, times: 1 });
    await choose(page, 'Amassada');
    await sees(page, 'Não foi possível calcular o valor do equipamento.');
    await expect(text(page, 'R$ 850,50')).toBeHidden();
    await expect(next(page)).toBeDisabled();
    await choose(page, 'marcas de uso');
    await next(page).click();
  });

  await step('adds eight photos, last side first, and keeps them', async () => {
    // Filling from the end keeps the pairs right: the last empty slot is the one for the current
    // side. toReversed returns a copy, so SIDES keeps its order for the later comparison.
    for (const side of SIDES.toReversed()) {
      await expect(next(page)).toBeDisabled();
      await page.getByRole('button', { name: 'Capturar foto' }).last().click();
      // The dialog is the same for each side, so one check of it is enough.
      if (side === 'top') await expectAccessible(page);
      const chooser = page.waitForEvent('filechooser');
      await press(page, side === 'top' ? 'Abrir a câmera' : 'Abrir a galeria');
      // Camera and gallery both end in a file chooser, and the camera's way is tried once, for the
      // top side.
      await (await chooser).setFiles(picture(side));
      await expect(page.getByRole('dialog')).toBeHidden();
    }
    await expectAccessible(page);
    await pressBack(page);
    await sees(page, 'R$ 850,50');
    await next(page).click();
    await expect(page.getByRole('button', { name: 'Remover foto' })).toHaveCount(8);
    await next(page).click();
    expect(bodies(shop, '/aesthetics')).toEqual(['{"answer":"102"}']);
    // The three are the first price, the failed one and the one after the answer was changed back.
    // Returning from the photos requests neither a price nor the condition questions again.
    expect(bodies(shop, '/quotation/')).toHaveLength(3);
  });

  await step('fills in the form', async () => {
    await press(page, 'Finalizar a venda');
    await sees(page, 'Nome é obrigatório.');
    await expectAccessible(page);
    await field(page, 'Nome*').focus();
    // Enter moves to the next field, so four texts fill the name, e-mail, CPF and phone without a
    // click. The spaces around the name must be trimmed before sending.
    for (const typed of [' José Ana ', 'ana+t@exemplo.com', '57721566401', '11987654321']) {
      await page.keyboard.insertText(typed);
      await page.keyboard.press('Enter');
    }
    await page.keyboard.insertText('01310100');
    // The address is looked up from the postal code, and waiting for it keeps the late reply from
    // meeting half-filled fields.
    await expect(field(page, 'Endereço*')).toHaveValue('Avenida Paulista');
    await field(page, 'Número*').fill('1000');
    // The characters &, + and space have a meaning in form encoding, so they show whether the
    // serial number is escaped properly.
    await field(page, 'Número de série do produto*').fill('NX&1+2 é');
  });

  await step('submits after two failures, once per double tap', async () => {
    shop.fault('/troca/service', { status: 503, times: 1 });
    await press(page, 'Finalizar a venda');
    await sees(page, 'Não foi possível enviar o pedido. Tente novamente.');
    await press(page, 'OK');
    // A network's login page can answer with status 200 and HTML. The outcome is then unknown, so
    // the message differs from that of a plain failure.
    shop.fault('/troca/service', { status: 200, body: '<html>Wi-Fi</html>', times: 1 });
    await press(page, 'Finalizar a venda');
    await sees(page, 'Não foi possível confirmar o envio do pedido.');
    await press(page, 'OK');
    // Holding the request keeps the page in its sending state long enough to check the disabled
    // button.
    const order = shop.hold('/troca/service');
    await button(page, 'Finalizar a venda').dblclick();
    await expect(button(page, 'Enviando...')).toBeDisabled();
    order.release();
    await sees(page, 'O número da operação é');
    await sees(page, '12345');
    await expectAccessible(page);

    // One request for the 503, one for the HTML reply and a single one for the double tap.
    expect(shop.requests('/troca/service')).toHaveLength(3);
    const { client, equip, images, value } = shop.state.tradeIns[0]!;
    expect(value).toBe(850.5);
    // Comparing the JSON text checks the order of the keys as well, which toEqual would ignore.
    expect(JSON.stringify([equip.characteristics[0], equip.aesthetics[2]])).toBe(
      JSON.stringify([
        { idQuestion: 1, param: 'Tipo de Equipo', idAnswer: '102', answer: 'Notebook' },
        { idQuestion: 53, param: 'Carcaça', idAnswer: '5302', answer: 'Com marcas de uso' },
      ]),
    );
    // The CPF and phone were typed as bare digits and are sent with punctuation, while the postal
    // code stays as digits.
    expect(client).toEqual({
      name: 'José Ana',
      email: 'ana+t@exemplo.com',
      cpf: '577.215.664-01',
      phone: '(11)98765-4321',
      zipCode: '01310100',
      address: 'Avenida Paulista',
      number: '1000',
      complement: '',
      province: 'Bela Vista',
      city: 'São Paulo',
      uf: 'SP',
      serial: 'NX&1+2 é',
    });
    // The photos were added last side first but are sent in the order of SIDES, each with the
    // bytes of its file unchanged.
    expect(images.map(({ blob }) => blob)).toEqual(
      SIDES.map((side) => `data:image/jpeg;base64,${readFileSync(picture(side), 'base64')}`),
    );
  });

  await step('returns to the home; nothing is left of the trade-in', async () => {
    await press(page, 'Voltar para a ziva');
    await expect(page).toHaveURL('/');
    await press(page, 'Mais');
    await page.getByRole('link', { name: 'Troca Inteligente' }).click();
    await press(page, 'Iniciar Troca Inteligente');
    await expect(button(page, 'Qual é a marca?')).toBeVisible();
    const stored = await page.evaluate(() => JSON.stringify([localStorage, sessionStorage]));
    // Finishing must clear the name, the answers and the photo addresses from both kinds of
    // storage.
    expect(stored).not.toMatch(/José|Alísio|blob:/);
  });
});

test('failed loads can be retried, and history or a reload opens no broken step', async ({
  page,
  shop,
}) => {
  // One load fails by its status and the other by damaged content. Each fault lasts for one
  // request, so "Tentar novamente" can succeed.
  shop.fault('/specs', { status: 400, times: 1 });
  shop.fault('/aesthetics', { damage: { by: 'null', share: 0.5, seed: 1 }, times: 1 });
  await page.goto('/troca-inteligente');
  await sees(page, 'Seu aparelho antigo');
  await press(page, 'Iniciar Troca Inteligente');
  await sees(page, 'Não foi possível carregar as perguntas.');
  await press(page, 'Tentar novamente');
  await describeNotebook(page);
  await next(page).click();
  await sees(page, 'Não foi possível carregar as perguntas de condição.');
  await press(page, 'Tentar novamente');
  await describeCondition(page);
  await next(page).click();
  await sees(page, '1. Foto da tela');

  await step('Forward does not skip the check of a changed answer', async () => {
    await page.goBack();
    // This answer leaves the notebook without value, so the photo step still ahead in the history
    // must not open.
    await choose(page, 'Não liga');
    await sees(page, 'Equipamento sem valor para troca');
    await page.goForward();
    // Waiting for the requests to end gives a late change of screen the chance to show before the
    // second look.
    await shop.settled();
    await sees(page, 'Equipamento sem valor para troca');
    await choose(page, 'Liga e funciona');
  });

  await step('a changed equipment answer is quoted again', async () => {
    await pressBack(page);
    await answer(page, 'armazenamento', 'HD de 500 GB');
    await next(page).click();
    // With the 256 GB SSD the same answers gave R$ 850,50 in the first test, so R$ 810,00 proves
    // that a new quotation was made.
    await sees(page, 'R$ 810,00');
  });

  await page.reload();
  // The answers do not survive a reload, so the flow starts over instead of showing a photo step
  // with nothing behind it.
  await expect(button(page, 'Iniciar Troca Inteligente')).toBeVisible();
});
