const CATEGORY = /\s+(Notebooks|Monitores|Desktops|Tablets|Celulares|Projetores|Acessórios).*/is;

/** Strips the product category from the end of the insurer's label. */
export const shortLabel = (label = ''): string => label.replace(CATEGORY, '') || label;

/** The label of the plan in force, for the strip under a product. */
export function planInForceLabel(code: string, label = ''): string {
  const period = /\+(\w.*)$/.exec(label)?.[1];
  return code === 'EW' ? `Garantia Estendida ${period ?? ''}` : shortLabel(period ?? label);
}
