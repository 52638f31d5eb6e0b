import { readFileSync } from 'node:fs';
import { campaigns, type Campaign } from '../data/campaigns.ts';
import { darker, lighter } from './colour.ts';
import { productScene } from './product.ts';

export interface Drawing {
  width: number;
  height: number;
  body: string;
}

/** The pictures of the shop's campaigns: banners, headers and families, see data/campaigns.ts. */
export function campaignPicture(id: string): Drawing | undefined {
  const campaign = campaigns[id];
  return campaign && { width: campaign.width, height: campaign.height, body: draw(campaign) };
}

function draw({ width, height, colour, products = [], hat, title, text, light }: Campaign): string {
  const isWide = width / height > 1.25;
  const ink = light ? '#2b3034' : '#ffffff';
  const unit = Math.min(width, isWide ? height * 2.3 : height);
  const deep = light ? lighter(colour, 0.55) : darker(colour, 0.55);
  const bright = light ? lighter(colour, 0.86) : colour;
  const parts = [
    `<defs><linearGradient id="back" x1="0" y1="0" x2="1" y2="1"><stop stop-color="${bright}"/><stop offset="1" stop-color="${deep}"/></linearGradient>`,
    `<radialGradient id="glow"><stop stop-color="#fff" stop-opacity="${light ? 0.9 : 0.34}"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient></defs>`,
    `<rect width="${width}" height="${height}" fill="url(#back)"/>`,
  ];

  const hasText = Boolean(title);
  const middle = isWide
    ? [hasText ? width * 0.74 : width / 2, height / 2]
    : [width / 2, height * (hasText ? 0.64 : 0.5)];
  const side = isWide
    ? Math.min(height * 1.02, width * 0.46)
    : Math.min(width * 0.94, height * 0.72);
  parts.push(
    `<circle cx="${middle[0]}" cy="${middle[1]}" r="${side * 0.78}" fill="url(#glow)"/>`,
    `<circle cx="${middle[0]}" cy="${middle[1]}" r="${side * 0.46}" fill="${light ? '#ffffff' : lighter(colour, 0.2)}" opacity="${light ? 0.6 : 0.28}"/>`,
  );
  products.forEach((imageId, at) => {
    const size = products.length > 1 ? side * (at ? 0.56 : 0.8) : side;
    const spread = products.length > 1 ? (at - (products.length - 1) / 2) * side * 0.56 : 0;
    const [x, y] = [middle[0]! + spread - size / 2, middle[1]! - size / 2 + (at ? side * 0.16 : 0)];
    parts.push(
      `<svg x="${Math.round(x)}" y="${Math.round(y)}" width="${Math.round(size)}" height="${Math.round(size)}" viewBox="0 0 1000 1000">${productScene(imageId)!.svg(1000, 1000, `p${at}-`)}</svg>`,
    );
  });
  if (!hasText) return parts.join('');

  const left = width * 0.07;
  const titleSize = unit * (isWide ? 0.078 : 0.096);
  const lines = title!.split('\n');
  const block =
    (hat ? unit * 0.07 : 0) + lines.length * titleSize * 1.04 + (text ? unit * 0.07 : 0);
  let y = isWide ? (height - block) / 2 : height * 0.07;
  const write = (words: string, size: number, weight: number, fill: string, opacity = 1) => {
    y += size;
    parts.push(
      `<text x="${left}" y="${Math.round(y)}" font-size="${Math.round(size)}" font-weight="${weight}" fill="${fill}" opacity="${opacity}">${words.replaceAll('&', '&amp;')}</text>`,
    );
  };
  parts.push(
    `<style>${faces()}text{font-family:Figtree,Roboto,'Helvetica Neue',Arial,sans-serif}</style>`,
  );
  if (hat) {
    write(hat, unit * 0.04, 700, light ? '#4d7a24' : '#b9e58a');
    y += unit * 0.02;
  }
  for (const line of lines) write(line, titleSize, 700, ink);
  y += unit * 0.025;
  if (text) write(text, unit * 0.042, 400, ink, 0.86);
  return parts.join('');
}

let embedded = '';

/** A picture sees no fonts but its own. */
function faces(): string {
  embedded ||= [
    ['Regular', 400],
    ['Bold', 700],
  ]
    .map(([name, weight]) => {
      const file = new URL(`../../public/fonts/Figtree-${name}.woff2`, import.meta.url);
      return `@font-face{font-family:Figtree;font-weight:${weight};src:url(data:font/woff2;base64,${readFileSync(file, 'base64')})}`;
    })
    .join('');
  return embedded;
}
