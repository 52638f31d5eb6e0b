import type { Line } from './lines/line.ts';

/**
 * The description and overview fields. The last digit of the id decides: 1 has an image overview,
 * 2 an HTML overview, and 3 a video overview and a video frame in its description. Others have no
 * overview.
 */
export function descriptionFields(line: Line, productId: string, about: string) {
  const highlights = `<ul>${line.highlights.map((each) => `<li>${each}</li>`).join('')}</ul>`;
  const frame = `<iframe width="560" height="315" src="{origin}/videos/embed/${productId}"></iframe>`;
  const overview = {
    // The app upgrades an image URL to https unless it already contains "https".
    1: `{origin}/arquivos/ids/${productId}1-1000-1000/from-https.jpg`,
    2: `<h3>Por que escolher</h3><p><b>${line.name}</b> em poucas palavras:</p>${highlights}`,
    // The app recognises a video link by the text in this query.
    3: `{origin}/videos/v/${productId}?from=youtu`,
  }[Number(productId.at(-1))];
  return {
    'SOBRE O PRODUTO': [
      `<h2>${line.name}</h2><p>${about}</p>${productId.endsWith('3') ? frame : highlights}`,
    ],
    ...(overview && { 'Visão Geral': [overview] }),
  };
}
