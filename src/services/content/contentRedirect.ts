import { id, orNull, record, text, type ValueOf } from '../http/read';

/** An id or a URL, or a record that holds one. */
export type LinkValue = string | number | null | LinkRecord;
interface LinkRecord {
  id?: string | number;
  value?: string | number;
  url?: string;
  link?: string;
  category?: LinkValue;
  collection?: LinkValue;
}

function linkValue(value: unknown, at: string): LinkValue | undefined {
  return typeof value === 'object' ? linkRecord(value, at) : id(value, at);
}

const backRecord = record({ name: text, screen: text }, 'name');

/** A route name, or a record with the route's screen. */
const backTarget = (value: unknown, at: string) =>
  typeof value === 'string' ? value : backRecord(value, at);

/**
 * Fields of the record that carries a link. `category` and `collection` replace the link's value,
 * also when they are null; `back` is the back target of the page that opens.
 */
export const linkCarrier = {
  category: orNull(linkValue),
  collection: orNull(linkValue),
  back: backTarget,
};

const linkRecord = record({ id, value: id, url: text, link: text, ...linkCarrier });

/** The link of a banner, card or bar; `redirectBlock` follows it. */
export const contentRedirect = record({
  /** One of BANNER_TYPES. */
  type: text,
  value: linkValue,
  /** The id of a showcase's collection, sent in place of `value`. */
  id: text,
});
export type ContentRedirect = ValueOf<typeof contentRedirect>;
