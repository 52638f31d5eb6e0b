import type { CatalogProduct } from '@/services/catalogue/products';

type Description = Pick<CatalogProduct, 'SOBRE O PRODUTO' | 'description'>;

const FIRST_SRC = /src\s*=\s*(?:"([^"]*)"|'([^']*)')/i;

// The 42 px text is meant for the 980 px page that a phone's web view scales down to fit. A frame in
// a browser is only as wide as the screen, so the script applies the same scale there.
const page = (content: string) => `<!DOCTYPE html>
<html lang="pt-BR">
<head>
<meta charset="utf-8">
<style>body { margin: 0; font-family: sans-serif; line-height: 1.4 } img { max-width: 100% }</style>
<script>
(onresize = () => { document.documentElement.style.zoom = Math.min(1, innerWidth / 980) || 1; })();
</script>
</head>
<body><div id="baseDiv" style="font-size: 42px; padding: 0 36px;">${content}</div></body>
</html>`;

/**
 * What the web view shows. A description with a frame shows only the first `src` in it, and only a
 * web address; any other description is shown whole, with its scripts.
 */
export function descriptionSource(product: Description) {
  const text = product['SOBRE O PRODUTO']?.[0] || product.description || '';
  if (!text.includes('iframe')) return { hasFrame: false, source: { html: page(text) } };
  const [, doubleQuoted, singleQuoted] = FIRST_SRC.exec(text) ?? [];
  const uri = (doubleQuoted ?? singleQuoted ?? '')
    .trim()
    .replace(/&amp;/g, '&')
    .replace(/^\/\//, 'https://');
  return { hasFrame: true, source: /^https?:\/\//i.test(uri) ? { uri } : { html: page('') } };
}
