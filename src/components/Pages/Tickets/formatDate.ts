import { formatDateTime } from '@/utils/formatDateTime';

/** "05/03/2025 às 14:07" in the device's time zone, or '' for a missing or unreadable date. */
export const formatDate = (value = '', separator = ' às ') =>
  Number.isNaN(new Date(value).getTime()) ? '' : formatDateTime(value).replace(' ', separator);
