const CATEGORY = /\s+(Notebooks|Monitores|Desktops|Tablets|Celulares|Projetores|Acessórios).*/is;

/** The insurer's labels end in the kind of product, which the shopper knows. */
export const shortLabel = (label = ''): string => label.replace(CATEGORY, '') || label;

/** How the strip under a product names the plan in force: "+12 meses" is what tells it apart. */
export function planInForceLabel(code: string, label = ''): string {
  const period = /\+(\w.*)$/.exec(label)?.[1];
  return code === 'EW' ? `Garantia Estendida ${period ?? ''}` : shortLabel(period ?? label);
}
