/** A coupon that is valid now, as the admin back end lists it; its name is the code. */
export interface ActiveCoupon {
  id: string;
  name: string;
  collection: { id: number; name: string };
  startDate: string;
  endDate: string;
  /** Percent off the collection's products. */
  discount: number;
}

const DAY = 24 * 60 * 60 * 1000;

/** Campaign dates are relative to now, so that they are active whenever the sandbox starts. */
export const daysFromNow = (days: number, now = Date.now()) =>
  new Date(now + days * DAY).toISOString();

const coupon = (
  id: string,
  name: string,
  discount: number,
  collection: ActiveCoupon['collection'],
) => ({
  id,
  name,
  discount,
  collection,
  startDate: daysFromNow(-10),
  endDate: daysFromNow(20),
});

export const createCoupons = (): ActiveCoupon[] => [
  coupon('c1', 'MOCHILA15', 15, { id: 2014, name: 'Mochilas com cupom' }),
  coupon('c2', 'MOUSE10', 10, { id: 2011, name: 'Mouses com cupom' }),
  coupon('c3', 'SOM12', 12, { id: 2013, name: 'Headsets com cupom' }),
  coupon('c4', 'TELA8', 8, { id: 2012, name: 'Monitores com cupom' }),
  coupon('c5', 'SENTA10', 10, { id: 2015, name: 'Cadeiras com cupom' }),
];
