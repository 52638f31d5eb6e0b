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

/** A coupon of the shop's campaigns. */
export class Coupon {
  readonly id;
  readonly name;
  readonly collection;
  readonly dateStart;
  readonly dateEnd;
  // Read at every drawing of a card, parsed once.
  readonly startTime;
  readonly endTime;

  constructor({ id, name, collection, startDate, endDate }: CouponRecord) {
    this.id = id;
    this.name = name;
    this.collection = collection;
    this.dateStart = startDate;
    this.dateEnd = endDate;
    this.startTime = Date.parse(startDate);
    this.endTime = Date.parse(endDate);
  }

  get isActive(): boolean {
    const now = clock.now();
    return this.startTime <= now && now <= this.endTime;
  }
}

/** None when the back end fails to name them. */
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
