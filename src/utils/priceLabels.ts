/** Display labels by the platform's totalizer name. */
export const priceLabels: Record<string, string | undefined> = {
  'Total dos Itens': 'Subtotal',
  'Total dos Descontos': 'Descontos',
  'Total do Frete': 'Frete',
  Seguros: 'Seguros',
};
