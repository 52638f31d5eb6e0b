/**
 * Adds glyphs of the published icon sets to the few that the app carries:
 *
 *   node scripts/addIcon.ts community cart-outline bell
 */
import { readFileSync, writeFileSync } from 'node:fs';

const TABLE = 'src/components/Shared/Icon/glyphs.json';

/** Each icon set's source package, and how that package spells a glyph name. */
const SOURCES: Record<string, { from: string; spellings(name: string): string[] }> = {
  feather: { from: 'feather', spellings: (name) => [name] },
  community: { from: 'mdi', spellings: (name) => [name] },
  material: {
    from: 'ic',
    spellings: (name) => [`baseline-${name}`, `outline-${name.replace(/-outlined?$/, '')}`],
  },
  foundation: { from: 'foundation', spellings: (name) => [name] },
};

/** Converts a glyph's circles, rectangles and paths into a single path. */
function pathOf(body: string): string {
  const shapes = [...body.matchAll(/<(path|circle|rect)\b([^>]*)>/g)].map(([, shape, text]) => {
    const of = Object.fromEntries(
      [...text!.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, name, value]) => [name, value]),
    );
    if (shape === 'path') return of.d!;
    if (shape === 'circle') {
      const { cx, cy, r } = of;
      return `M${Number(cx) - Number(r)} ${cy}a${r} ${r} 0 1 0 ${2 * Number(r)} 0a${r} ${r} 0 1 0 ${-2 * Number(r)} 0`;
    }
    const [x, y, w, h, r] = [of.x, of.y, of.width, of.height, of.rx].map((n) => Number(n ?? 0));
    const corner = (dx: number, dy: number) => (r ? `a${r} ${r} 0 0 1 ${dx} ${dy}` : '');
    return (
      `M${x! + r!} ${y}h${w! - 2 * r!}${corner(r!, r!)}v${h! - 2 * r!}${corner(-r!, r!)}` +
      `h${2 * r! - w!}${corner(-r!, -r!)}v${2 * r! - h!}${corner(r!, -r!)}z`
    );
  });
  // A leading relative move would count from the end of the previous path.
  return shapes.map((d, at) => (at && d.startsWith('m') ? `M0 0${d}` : d)).join('');
}

function find(set: string, name: string): string {
  const source = SOURCES[set];
  if (!source) throw new Error(`No icon set "${set}": ${Object.keys(SOURCES).join(', ')}`);
  const file = `node_modules/@iconify-json/${source.from}/icons.json`;
  const { icons, aliases = {} } = JSON.parse(readFileSync(file, 'utf8'));
  const found = source
    .spellings(name)
    .map((spelling) => icons[spelling] ?? icons[aliases[spelling]?.parent])
    .find(Boolean);
  if (!found) throw new Error(`The set "${set}" has no glyph "${name}"`);
  return pathOf(found.body);
}

const sorted = <Value>(record: Record<string, Value>) =>
  Object.fromEntries(Object.entries(record).sort(([a], [b]) => (a < b ? -1 : 1)));

const [set, ...names] = process.argv.slice(2);
if (!set || !names.length) throw new Error('Say the set and the names: community cart-outline');
const table: Record<string, Record<string, string>> = JSON.parse(readFileSync(TABLE, 'utf8'));
for (const name of names) table[set] = sorted({ ...table[set], [name]: find(set, name) });
writeFileSync(TABLE, `${JSON.stringify(sorted(table), null, 2)}\n`);
