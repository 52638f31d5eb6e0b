import { create } from 'zustand';
import { type Coupon, getCoupons } from '@/services/catalogue/coupons';
import { printError } from '@/utils/printError';

interface CouponStore {
  /** Empty after a failed load, too. */
  coupons: Coupon[];
  /** Whether the latest request failed. False while a request runs. */
  hasFailed: boolean;
  fetchCoupons(): void;
  /** The first coupon, in the back end's order, that is active for one of these collections. */
  findFirstActiveByCollectionIds(ids: number[]): Coupon | undefined;
}

export const useCouponStore = create<CouponStore>((set, get) => ({
  coupons: [],
  hasFailed: false,
  fetchCoupons() {
    if (get().hasFailed) set({ hasFailed: false });
    getCoupons().then(
      (coupons) => set({ coupons, hasFailed: false }),
      (error) => {
        printError('Failed to load the coupons:', error);
        set({ coupons: [], hasFailed: true });
      },
    );
  },
  findFirstActiveByCollectionIds: (ids) =>
    get().coupons.find(
      ({ collection, isActive }) => isActive && ids.includes(Number(collection?.id)),
    ),
}));
