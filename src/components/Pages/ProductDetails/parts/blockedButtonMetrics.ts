/** The sizes of the price bar's "Compra bloqueada" button and its text for a window width. */
export function getBlockedButtonMetrics(windowWidth: number) {
  const scale = Math.min(1.25, Math.max(0.85, windowWidth / 360));
  const width = Math.round(99 * scale);
  const height = Math.round(48 * scale);
  const paddingHorizontal = Math.max(8, Math.round(12 * scale));
  const lineHeight = Math.floor((height - Math.round(8 * scale)) / 2);
  const perLetter = Math.floor((width - 2 * paddingHorizontal) / 6);
  const fontSize = Math.max(11, Math.min(lineHeight - 2, perLetter));
  return { width, height, paddingHorizontal, lineHeight, fontSize };
}
