import { apiClient } from '../http/apiClient';
import { id, list, read, record, text, type ValueOf } from '../http/read';
import { environmentConstants } from '@/config/environmentConstants';
import { clock } from '@/utils/clock';

const couponRecord = record(
  {
    id,
    name: text,
    /** The product collection to which it applies. */
    collection: record({ id }, 'id'),
    startDate: text,
    endDate: text,
  },
  'name',
  'collection',
  'startDate',
  'endDate',
);

export class Coupon {
  readonly id;
  readonly name;
  readonly collection;
  readonly dateStart;
  readonly dateEnd;
  // Parsed once, because `isActive` is read on every card render.
  readonly startTime;
  readonly endTime;

  constructor({ id, name, collection, startDate, endDate }: ValueOf<typeof couponRecord>) {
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

export async function getCoupons(): Promise<Coupon[]> {
  const { data } = await apiClient.get(
    `${environmentConstants.ADMIN_API}/super-app/superapp-coupons/active`,
  );
  return read(list(couponRecord), data).map((coupon) => new Coupon(coupon));
}
