/** A product as the platform and the admin back end return it, with their field names. */
export interface CatalogProduct {
  productId: string;
  productName: string;
  brand: string;
  productReference: string;
  linkText: string;
  link: string;
  description: string;
  categoryId: string;
  categories: string[];
  categoriesIds: string[];
  productClusters: Record<string, string>;
  releaseDate: string;
  Modelo: string[];
  Rating: number;
  TotalRatings: number;
  Icones: string[];
  Filtros: string[];
  'Ficha técnica': string[];
  'SOBRE O PRODUTO': string[];
  items: CatalogSku[];
  /** One field for each feature, under its own name. */
  [feature: string]: unknown;
}

interface CatalogSku {
  itemId: string;
  name: string;
  nameComplete: string;
  complementName: string;
  ean: string;
  images: { imageId: string; imageLabel: string; imageUrl: string }[];
  Videos: string[] | null;
  sellers: { sellerId: string; sellerName: string; commertialOffer: CommertialOffer }[];
}

export interface CommertialOffer {
  Price: number;
  ListPrice: number;
  /** Follows from the quantity. */
  readonly IsAvailable: boolean;
  AvailableQuantity: number;
  Installments: InstallmentOption[];
  /** Products that the page offers together with this one. */
  buyTogether: string[];
}

export interface InstallmentOption {
  PaymentSystemName: string;
  PaymentSystemGroupName: string;
  NumberOfInstallments: number;
  Value: number;
  TotalValuePlusInterestRate: number;
  /** Percent a month. */
  InterestRate: number;
}

export const offerOf = (product: CatalogProduct) => product.items[0]!.sellers[0]!.commertialOffer;
