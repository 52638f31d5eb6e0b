import { render, screen } from '@testing-library/react-native';
import { BulletProduct } from './BulletProduct';
import type { CatalogProduct } from '@/services/catalogue/products';

test.each([
  ['Windows 11', true],
  [['WINDOWS 11', 'Linux'], true],
  [['Linux', 'Windows 11'], false],
  [undefined, false],
])('the first operating system of %j decides on the Windows strip', async (systems, isShown) => {
  const product = { 'Icone - Sistema Operacional': systems } as unknown as CatalogProduct;
  await render(<BulletProduct product={product} />);
  expect(screen.queryByText(/^Windows está mais rápido/) !== null).toBe(isShown);
});
