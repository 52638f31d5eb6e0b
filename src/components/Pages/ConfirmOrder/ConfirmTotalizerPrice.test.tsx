/*
 * Renders the totals with amounts in cents and compares the visible texts, in order, with the
 * expected labels and values.
 */
import { render, screen } from '@testing-library/react-native';
import { ConfirmTotalizerPrice } from './ConfirmTotalizerPrice';

const ITEMS = { id: 'Items', name: 'Total dos Itens', value: 500 };
const DISCOUNTS = { id: 'Discounts', name: 'Total dos Descontos', value: -100 };
const SHIPPING = { id: 'Shipping', name: 'Total do Frete', value: 0 };
const NO_WARRANTY = { price: 0, manualPrice: 0, diff: 0 };

// In the warranty case the subtotal is 500 - 100 = 400 and the discount 800 - 800 = 0, displayed
// as a dash, while the insurance row shows the full 900. The last case leaves out `totalizer` and
// still expects a discount row.
test.each([
  [
    'one row per totalizer',
    { totalizer: [ITEMS, DISCOUNTS, SHIPPING], discountValue: -100, insurances: NO_WARRANTY },
    ['Subtotal', 'R$ 5,00', 'Descontos', 'R$ 1,00', 'Frete', 'Grátis!'],
  ],
  [
    'a voucher among the discounts',
    { totalizer: [ITEMS], discountValue: -100, insurances: NO_WARRANTY },
    ['Subtotal', 'R$ 5,00', 'Descontos', 'R$ 1,00'],
  ],
  [
    'a warranty by itself',
    {
      totalizer: [ITEMS],
      discountValue: 800,
      insurances: { price: 100, manualPrice: 900, diff: 800 },
    },
    ['Subtotal', 'R$ 4,00', 'Descontos', '-', 'Seguros', 'R$ 9,00'],
  ],
  ['no totalizers', { discountValue: 0, insurances: NO_WARRANTY }, ['Descontos', '-']],
])('%s', async (_what, props, texts) => {
  await render(<ConfirmTotalizerPrice {...props} />);
  // `\s` also matches the no-break space of a formatted price, so the expected texts can use an
  // ordinary one. `replace` needs each text's children to be one string.
  const shown = screen.getAllByText(/./).map((text) => text.props.children.replace(/\s/, ' '));
  expect(shown).toEqual(texts);
});
