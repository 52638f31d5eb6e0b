/*
 * Loads the coupons from the admin API and turns each record into an object that can tell whether
 * it applies at the moment. The list is a snapshot, but each object compares its own dates with
 * the clock on every read, so a coupon can start or expire while the list stays in memory.
 */
import { cleanList } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';
import { clock } from '@/utils/clock';
import { printError } from '@/utils/printError';

interface CouponRecord {
  id?: string | number;
  name: string;
  /** The product collection to which it applies. */
  collection: { id: string | number };
  startDate: string;
  endDate: string;
}

export class Coupon {
  readonly id;
  readonly name;
  readonly collection;
  readonly dateStart;
  readonly dateEnd;
  // Parsed once, because `isActive` is read on every card render.
  readonly startTime;
  readonly endTime;

  constructor({ id, name, collection, startDate, endDate }: CouponRecord) {
    this.id = id;
    this.name = name;
    this.collection = collection;
    this.dateStart = startDate;
    this.dateEnd = endDate;
    // A date that cannot be parsed gives NaN, and every comparison with NaN is false, so such a
    // coupon is never active.
    this.startTime = Date.parse(startDate);
    this.endTime = Date.parse(endDate);
  }

  get isActive(): boolean {
    const now = clock.now();
    return this.startTime <= now && now <= this.endTime;
  }
}

/** Returns an empty list when the request fails. */
export async function getCoupons(): Promise<Coupon[]> {
  try {
    const { data } = await apiClient.get(
      `${environmentConstants.ADMIN_API}/super-app/superapp-coupons/active`,
    );
    const records = cleanList<CouponRecord>(data, 'name', 'collection', 'startDate', 'endDate');
    return records.map((record) => new Coupon(record));
  } catch (error) {
    printError('Failed to load the coupons:', error);
    return [];
  }
}
