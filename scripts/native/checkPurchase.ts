// Starts the Android bundle that `expo export --no-bytecode --no-minify` wrote into the given folder,
// and buys a mouse from the sandbox.
import { globSync } from 'node:fs';
import { setTimeout as sleep } from 'node:timers/promises';
import { createSandbox } from '../../sandbox/createSandbox.ts';
import { customers } from '../../sandbox/customers/data/customers.ts';
import { createPhone } from './phone/createPhone.ts';
import type { NativeView } from './phone/renderer.ts';

const WAIT_MS = 30_000;

const sandbox = await createSandbox();
const phone = createPhone(sandbox.origin, (error) => {
  console.error((error as Error).stack ?? error);
  process.exit(1);
});
const { renderer } = phone;

const textOf = ({ props, children }: NativeView): string =>
  (props.text ?? '') + children.map(textOf).join('');

const labelOf = (view: NativeView) =>
  String(view.props.accessibilityLabel ?? (view.name === 'RCTText' ? textOf(view) : ''));

/** Waits for a view with this text or label. The last one drawn is on the uppermost screen. */
async function see(text: RegExp, type = ''): Promise<NativeView> {
  const matches = (view: NativeView) => view.name.includes(type) && text.test(labelOf(view));
  for (const end = Date.now() + WAIT_MS; Date.now() < end; await sleep(50)) {
    const view = renderer.views().findLast(matches);
    if (view) return view;
  }
  const texts = renderer.views().flatMap(({ props }) => props.text ?? []);
  throw new Error(`No view shows ${text}. The screen ends in: ${texts.join(' ').slice(-600)}`);
}

let taps = 0;
async function press(text: RegExp) {
  console.log(`Presses ${text}`);
  await see(text);
  await sandbox.settled();
  // The taps are a second apart, or the app would take the second for a double tap.
  renderer.tap(await see(text), { x: 5, y: 5, ms: 1000 * ++taps });
}

async function type(field: RegExp, text: string) {
  const view = await see(field, 'TextInput');
  renderer.send(view, 'topChange', { text, eventCount: 1, target: view.tag });
}

const [bundle] = globSync(`${process.argv[2]}/_expo/static/js/android/*.js`);
phone.start(bundle!);
await see(/^Notebooks$/);

const cart = sandbox.state.carts.create();
cart.lines.push({ uniqueId: 'mouse', sku: '7010001', seller: '1', quantity: 1, attachments: [] });
phone.openLink(`${sandbox.origin}/admin/super-app/share/cart/${cart.id}`);
await press(/^Acesse sua conta/);
await type(/^E-mail$/, customers.adult.email);
await type(/^Senha$/, customers.adult.password);
await press(/^Fazer login$/);
await press(/Expressa/);
await press(/^Continuar$/);
await press(/^PIX$/);
await press(/^Finalizar compra$/);
await see(/foi concluído com sucesso/);

const orders = sandbox.state.purchases.placed.length;
if (orders !== 1) throw new Error(`The sandbox received ${orders} orders`);
process.exit();
