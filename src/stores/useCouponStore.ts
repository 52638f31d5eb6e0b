import { create } from 'zustand';
import { type Coupon, getCoupons } from '@/services/catalogue/coupons';

interface CouponStore {
  coupons: Coupon[];
  fetchCoupons(): void;
  /** The first coupon, in the back end's order, that is active for one of these collections. */
  findFirstActiveByCollectionIds(ids: number[]): Coupon | undefined;
}

export const useCouponStore = create<CouponStore>((set, get) => ({
  coupons: [],
  fetchCoupons: () => void getCoupons().then((coupons) => set({ coupons })),
  findFirstActiveByCollectionIds: (ids) =>
    get().coupons.find(
      ({ collection, isActive }) => isActive && ids.includes(Number(collection?.id)),
    ),
}));
