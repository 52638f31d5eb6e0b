/** "05/03/2025 14:07" in the device's time zone. A text that is no date is returned unchanged. */
export function formatDateTime(text = '', { withSeconds = false } = {}): string {
  const date = new Date(text);
  if (Number.isNaN(date.getTime())) return text;
  const pad = (value: number) => String(value).padStart(2, '0');
  const day = [date.getDate(), date.getMonth() + 1, date.getFullYear()];
  const time = [date.getHours(), date.getMinutes(), ...(withSeconds ? [date.getSeconds()] : [])];
  return `${day.map(pad).join('/')} ${time.map(pad).join(':')}`;
}
