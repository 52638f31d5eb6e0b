/*
 * Composes a campaign's picture as SVG markup from three layers: a gradient ground, the product
 * scenes and the text. The stage, computed first from the format and the side that must stay free,
 * places both the glow and the products, so the two stay aligned. The layers are joined in
 * painting order, as later SVG elements cover earlier ones. The fonts are embedded in the markup
 * and kept in a module variable after the first use.
 */
import { readFileSync } from 'node:fs';
import { campaigns, type Campaign } from './data/campaigns.ts';
import { darker, lighter } from './colour.ts';
import { productScene } from './product.ts';

export interface Drawing {
  width: number;
  height: number;
  /** The SVG's inner markup. */
  body: string;
}

/** The pictures of the shop's campaigns: banners, headers and families, see data/campaigns.ts. */
export function campaignPicture(id: string): Drawing | undefined {
  const campaign = campaigns[id];
  if (!campaign) return undefined;
  const stage = stageOf(campaign);
  const body = ground(campaign, stage) + goods(campaign, stage) + words(campaign);
  return { width: campaign.width, height: campaign.height, body };
}

/** The position and size of the products' area. */
interface Stage {
  x: number;
  y: number;
  size: number;
}

const isWide = ({ width, height }: Campaign) => width / height > 1.25;

/**
 * Sizes are fractions of the format. A wide 1200 by 400 picture with a title gets size 408 centred
 * at x = 912, which leaves the left for the words.
 */
function stageOf(campaign: Campaign): Stage {
  const { width, height, title, room } = campaign;
  if (room === 'below' && isWide(campaign))
    return { x: width / 2, y: height * 0.26, size: height * 0.54 };
  if (room === 'below')
    return { x: width / 2, y: height * 0.38, size: Math.min(width * 0.9, height * 0.62) };
  if (!isWide(campaign)) {
    // With a title the centre moves down to 0.64 of the height; at the largest size, 0.72, the
    // products then end exactly at the lower edge.
    const size = Math.min(width * 0.94, height * 0.72);
    return { x: width / 2, y: height * (title ? 0.64 : 0.5), size };
  }
  const size = Math.min(height * 1.02, width * 0.46);
  const aside = width - Math.max(size * 0.62, width * 0.24);
  return { x: title || room === 'left' ? aside : width / 2, y: height / 2, size };
}

/** A gradient with a glow behind the products. */
function ground({ width, height, colour, light }: Campaign, { x, y, size }: Stage): string {
  const from = light ? lighter(colour, 0.86) : colour;
  const to = light ? lighter(colour, 0.55) : darker(colour, 0.55);
  const disc = light ? '#ffffff' : lighter(colour, 0.2);
  return `<defs>
<linearGradient id="back" x1="0" y1="0" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>
<radialGradient id="glow"><stop stop-color="#fff" stop-opacity="${light ? 0.9 : 0.34}"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>
</defs>
<rect width="${width}" height="${height}" fill="url(#back)"/>
<circle cx="${x}" cy="${y}" r="${size * 0.78}" fill="url(#glow)"/>
<circle cx="${x}" cy="${y}" r="${size * 0.46}" fill="${disc}" opacity="${light ? 0.6 : 0.28}"/>`;
}

/** One centred product, or a large one beside a smaller one. */
function goods({ products = [] }: Campaign, { x, y, size }: Stage): string {
  const isPair = products.length > 1;
  return products
    .map((imageId, at) => {
      const own = isPair ? size * (at ? 0.56 : 0.8) : size;
      // In a pair the centres lie 0.56 of the size apart. For size 400 the first is 320 wide and
      // 112 left of the centre; the second is 224 wide, 112 to the right and 64 lower, and
      // overlaps the first.
      const left = x - own / 2 + (isPair ? (at - 0.5) * size * 0.56 : 0);
      const top = y - own / 2 + (at ? size * 0.16 : 0);
      // Nested svg elements share one space of ids, so each product gets its own prefix.
      const scene = productScene(imageId)!.svg(1000, 1000, `p${at}-`);
      return `<svg x="${left}" y="${top}" width="${own}" height="${own}" viewBox="0 0 1000 1000">${scene}</svg>`;
    })
    .join('');
}

/**
 * Without a title nothing is written, not even the hat or the text.
 */
function words(campaign: Campaign): string {
  const { width, height, hat, title, text, light } = campaign;
  if (!title) return '';
  const wide = isWide(campaign);
  // Font sizes are parts of this unit. At 1200 by 400 it is 920, so a title line is 72 pixels
  // high.
  const unit = Math.min(width, height * (width / height > 4 ? 3.6 : wide ? 2.3 : 1));
  const ink = light ? '#2b3034' : '#ffffff';
  const lines = [
    ...(hat ? [{ words: hat, size: 0.04, weight: 700, fill: light ? '#4d7a24' : '#b9e58a' }] : []),
    ...title
      .split('\n')
      .map((each) => ({ words: each, size: wide ? 0.078 : 0.096, weight: 700, fill: ink })),
    ...(text ? [{ words: text, size: 0.042, weight: 400, fill: ink }] : []),
  ];
  const leading = 1.15;
  const block = lines.reduce((sum, { size }) => sum + size * unit * leading, 0);
  let y = wide ? (height - block) / 2 : height * 0.06;
  const drawn = lines.map(({ words: content, size, weight, fill }) => {
    // Moves to the bottom of the line's row first; the baseline then lies a fifth of the font size
    // above it.
    y += size * unit * leading;
    const font = Math.round(size * unit);
    return `<text x="${width * 0.07}" y="${Math.round(y - font * 0.2)}" font-size="${font}" font-weight="${weight}" fill="${fill}">${content}</text>`;
  });
  return `<style>${faces()}text{font-family:Figtree,Roboto,'Helvetica Neue',Arial,sans-serif}</style>${drawn.join('')}`;
}

/**
 * Filled by the first faces() call and reused until the process ends, so a changed font file needs
 * a restart.
 */
let embedded = '';

/** An SVG image can use only embedded fonts. */
function faces(): string {
  // These must cover the weights that words() uses.
  const weights = { Regular: 400, Bold: 700 };
  embedded ||= Object.entries(weights)
    .map(([name, weight]) => {
      const file = new URL(`../../public/fonts/Figtree-${name}.woff2`, import.meta.url);
      const font = readFileSync(file, 'base64');
      return `@font-face{font-family:Figtree;font-weight:${weight};src:url(data:font/woff2;base64,${font})}`;
    })
    .join('');
  return embedded;
}
