import { createProducts } from './data/catalogue.ts';
import type { CatalogProduct } from './data/product.ts';

/** The products, generated on first use because most tests need none. */
export class Catalogue {
  private made?: CatalogProduct[];
  private readonly count?: number;

  constructor(count?: number) {
    this.count = count;
  }

  get products(): CatalogProduct[] {
    this.made ??= createProducts(this.count);
    return this.made;
  }

  /** Lets a test replace the products: `catalogue.products = catalogue.products.slice(0, 23)`. */
  set products(products: CatalogProduct[]) {
    this.made = products;
  }

  /** The products of these ids, in the order asked; unknown ids are left out. */
  byIds(ids: string[]): CatalogProduct[] {
    const found = new Map(this.products.map((product) => [product.productId, product]));
    return ids.flatMap((id) => found.get(id) ?? []);
  }

  bySku(itemId: string): CatalogProduct | undefined {
    return this.products.find((product) => product.items[0]!.itemId === itemId);
  }
}
