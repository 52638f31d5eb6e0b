/*
 * Follows customers through the points club, from enrolment and rewards to birthday, referrals and
 * a change of account. The tests press what is on screen, then compare it with the requests in
 * shop.requests and the members in shop.state.club. Two controls shape the timing: hold keeps
 * matching requests unanswered until release, and fault makes a given number of them fail. Both
 * have to be set before the action that sends the request.
 */
import type { Page } from '@playwright/test';
import { movement } from '../sandbox/club/state.ts';
import type { Sandbox } from '../sandbox/createSandbox.ts';
import { customers } from '../sandbox/customers/data/customers.ts';
import { expectAccessible } from './accessibility.ts';
import { expect, logIn, openAs, test } from './shopper.ts';
import { pressBack } from './steps/controls.ts';

const { step } = test;
const { adult: maria, manyOrders: bruno, oddCharacters: ana } = customers;

/**
 * Screens and dialogs can lie over one another with equal button names, so the last visible match
 * is taken. The exact option has no effect on a regular expression.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
const press = (page: Page, name: string | RegExp) => button(page, name).click();
/**
 * Exact matching keeps a bare "500" from finding "Seus pontos: 500".
 */
const text = (page: Page, content: string) =>
  page.getByText(content, { exact: true }).filter({ visible: true });
/**
 * Takes the last match because an expectation on a locator with several matches would fail.
 */
const sees = (page: Page, content: string) => expect(text(page, content).last()).toBeVisible();
/** The club asks only for a birthday that the profile lacks. */
const removeBirthday = ({ state }: Sandbox) => {
  // Changes the sandbox's own record, so it must run before the page loads the profile.
  state.records.CL.find(({ id }) => id === ana.record.id)!.birthDate = null;
};
const openObjectives = (page: Page) => page.getByRole('tab', { name: 'Ganhe Pontos' }).click();

test('first day in the club', async ({ page, shop }) => {
  const customer = '/admin/norv-club/customer';
  const routes = (part: string) => shop.requests(part).map(({ route }) => route);

  await step('the menu enrols her and shows the new balance', async () => {
    await openAs(page, shop, ana, '/menu');
    await sees(page, 'Seus pontos: 500');
    const points = `GET ${customer}/${ana.email}/points`;
    // The order tells the story: a lookup, the enrolment, then a second lookup, which brings the
    // 500 points shown.
    expect(routes(customer)).toEqual([points, `POST ${customer}`, points]);
    expect(JSON.parse(shop.requests(`POST ${customer}`)[0]!.body)).toEqual({ email: ana.email });
    await press(page, 'Ver mais');
    await sees(page, '500');
    await expectAccessible(page);
  });

  await step('a reward that costs the whole balance cannot be redeemed', async () => {
    // A reward must cost less than the balance: with 500 points, 500 is refused and 499 is
    // accepted.
    await expect(button(page, /Por 500 pontos/)).not.toContainText('RESGATAR');
    await press(page, /Por 500 pontos/);
    await expect(button(page, 'Confirmar')).toBeDisabled();
    await expect(page.getByText('pontos suficientes')).toBeHidden();
    await expectAccessible(page);
    await press(page, 'Cancelar');
  });

  await step('a cheaper one is redeemed once for a double tap', async () => {
    await press(page, /Por 499 pontos.*RESGATAR/);
    // Keeps the redemption unanswered so that the second tap lands while the first is still under
    // way.
    const redemption = shop.hold('/redeem/');
    await button(page, 'Confirmar').dblclick();
    redemption.release();
    await sees(page, 'Troca confirmada');
    // An array has to match in length too, so a second redemption would fail here.
    expect(shop.requests('/redeem/')).toMatchObject([
      { route: `POST /admin/norv-club/rewards/11/redeem/${ana.email}`, body: '' },
    ]);
    expect(shop.state.club.tokens).toContain(shop.requests('/redeem/')[0]!.headers.authorization);
    await press(page, 'ENTENDI');
    // The balance that is left: 500 - 499 = 1.
    await sees(page, '1');
    // Equal counts mean one token request for each club request, with no token kept for the next.
    expect(shop.requests('/oauth2/token')).toHaveLength(shop.requests('/norv-club/').length);
  });

  await step('the history asks for each page once, and restarts when reopened', async () => {
    // Eight more movements make the history longer than one page, so that "Carregar mais" has
    // something to fetch.
    const older = Array.from({ length: 8 }, () => movement('admin', 0, 'Revisão de saldo'));
    shop.state.club.members.get(ana.email)!.history.push(...older);
    await press(page, 'Histórico de pontos');
    await sees(page, '-499 pontos');
    await expectAccessible(page);
    shop.fault('page=2', { status: 500, times: 1 });
    await press(page, 'Carregar mais');
    await sees(page, 'Ocorreu um erro ao buscar mais itens');
    const secondPage = shop.hold('page=2');
    await button(page, 'Carregar mais').dblclick();
    secondPage.release();
    await expect(button(page, 'Carregar mais')).toBeHidden();
    // One request failed and one came from the double tap on the retry. A tap that was not ignored
    // would make three.
    expect(routes('page=2')).toHaveLength(2);
    await page.keyboard.press('Escape');
    await press(page, 'Histórico de pontos');
    await sees(page, '+ 350 pontos');
    // Reopening starts from the first page again instead of going on after the second.
    expect(routes('/history').at(-1)).toMatch(/page=1$/);
    await press(page, 'Fechar');
  });

  await pressBack(page);
  // The menu has to show the balance after the redemption, not the 500 it showed before.
  await sees(page, 'Seus pontos: 1');
});

test('a guest logs in from the club, gives her birthday and refers a friend', async ({
  page,
  shop,
}) => {
  removeBirthday(shop);
  await step('reads the rules, and is asked to log in for a reward', async () => {
    await page.goto('/norvclub');
    await press(page, 'Regulamento');
    await sees(page, '1. Quem participa');
    await expectAccessible(page);
    await press(page, 'Fechar');
    await press(page, /Por 499 pontos/);
    await press(page, 'Confirmar');
    // A guest may go as far as confirming, but no customer request leaves before the login.
    expect(shop.requests('/norv-club/customer')).toEqual([]);
    await press(page, 'Acessar');
    await logIn(page, ana);
    // The balance after the enrolment, which brings points.
    await sees(page, '500');
    expect(shop.requests('POST /admin/norv-club/customer')).toHaveLength(1);
  });

  await step('saves her birthday', async () => {
    await openObjectives(page);
    await expect(button(page, /Não sabemos/)).toBeVisible();
    await expect(page.getByText('redes sociais')).toBeHidden();
    await expectAccessible(page);
    await press(page, /Não sabemos/);
    const field = page.getByLabel('Data de nascimento');
    await expect(field).toBeFocused();
    // 31 April doesn't exist, so the complete date must be refused. It is typed key by key, as a
    // person would.
    await field.pressSequentially('31041990');
    await press(page, 'Cadastrar');
    await sees(page, 'Insira uma data válida');
    // 29 February exists in 2000, a leap year because 400 divides it. The day-first input is
    // stored as 2000-02-29.
    await field.fill('29022000');
    // The closing slash leaves out the enrolment, whose path ends at "customer", so the hold and
    // the count below concern the birthday alone.
    const saving = shop.hold('POST /admin/norv-club/customer/');
    await button(page, 'Cadastrar').dblclick();
    saving.release();
    await sees(page, 'Salvo com sucesso!');
    expect(shop.requests('POST /admin/norv-club/customer/')).toHaveLength(1);
    await expect(button(page, /Não sabemos/)).toBeHidden();
    expect(shop.state.club.members.get(ana.email)!.birthday).toBe('2000-02-29T00:00:00');
  });

  await step('refers a friend who is no customer yet', async () => {
    await press(page, 'Indicar');
    await press(page, 'E-mail');
    const field = page.getByLabel('E-mail do seu amigo');
    await field.fill(maria.email);
    await press(page, 'Indicar');
    await sees(page, 'Esse e-mail já foi cadastrado');
    // The capitals test that the address is stored in lower case.
    await field.fill('Bia@Exemplo.com');
    await button(page, 'Indicar').dblclick();
    await sees(page, 'Amigo indicado com sucesso!');
    await expect(page.getByRole('dialog')).toBeHidden();
    expect([...shop.state.club.referredEmails]).toEqual(['bia@exemplo.com']);
    // One request for the address that was refused and one for the double tap.
    expect(shop.requests('/referfriend/')).toHaveLength(2);
  });
});

test('a guest who logs in among the objectives is enrolled before her profile loads', async ({
  page,
  shop,
}) => {
  removeBirthday(shop);
  await page.goto('/norvclub');
  await openObjectives(page);
  await press(page, 'Indicar');
  await press(page, 'Acessar');
  await logIn(page, ana);
  await expect(button(page, /Não sabemos/)).toBeVisible();
  await press(page, 'Indicar');
  await expect(button(page, 'Whatsapp')).toBeVisible();
  const profile = `GET /admin/norv-club/customer/${ana.email}`;
  // The part also matches longer paths such as the one ending in /points, so equality picks out
  // the profile itself, which must load once.
  expect(shop.requests(profile).filter(({ route }) => route === profile)).toHaveLength(1);
});

for (const isLate of [false, true]) {
  const when = isLate ? 'that arrive after the logout' : 'that were shown';
  test(`points and referral link ${when} don't reach the next customer`, async ({ page, shop }) => {
    // Holds what belongs to the first customer. When isLate is false it is released at once, and
    // the same steps run with her data on screen.
    const responses = shop.hold(`/norv-club/customer/${maria.email}`);
    if (!isLate) responses.release();
    await openAs(page, shop, maria, '/norvclub');
    await sees(page, 'Você tem');
    await openObjectives(page);
    // While the answers are held just one request has gone out; the second follows once they flow.
    await expect
      .poll(() => shop.requests(`/norv-club/customer/${maria.email}`))
      .toHaveLength(isLate ? 1 : 2);
    await press(page, 'Mais');
    await expect.poll(() => shop.requests('/norv-club/rewards')).toHaveLength(2);
    if (!isLate) await sees(page, 'Seus pontos: 2999');
    await press(page, 'Sair da conta');

    // The next customer's own data fails at first, so anything shown in its place would be left
    // over from the previous one.
    shop.fault(`/norv-club/customer/${bruno.email}`, { status: 500, times: 3 });
    await press(page, 'Fazer login');
    await logIn(page, bruno);
    await sees(page, 'Seus pontos: 0');
    // In the late case her answers arrive now, with the other customer logged in. The balance is
    // checked again once they have been handled.
    responses.release();
    await shop.settled();
    await sees(page, 'Seus pontos: 0');
    await press(page, 'Ver mais');
    await expect(button(page, 'Indicar')).toBeVisible();
    await expect(button(page, /Não sabemos/)).toBeHidden();
    await press(page, 'Indicar');
    await sees(page, 'Não foi possível carregar.');
    // Counts hidden elements as well, so her balance may not remain on a covered screen either.
    await expect(page.getByText('2999')).toHaveCount(0);

    // The faults must be used up by now: this attempt has to bring his own referral code.
    await press(page, 'Tentar novamente');
    await press(page, 'Link');
    const { referralCode } = shop.state.club.members.get(bruno.email)!;
    await expect(page.getByText('indicacao=')).toContainText(referralCode);
  });
}
