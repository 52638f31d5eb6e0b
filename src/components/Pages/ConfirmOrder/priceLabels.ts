/** The platform's names for the parts of a total, as the shop writes them. */
export const priceLabels: Record<string, string | undefined> = {
  'Total dos Itens': 'Subtotal',
  'Total dos Descontos': 'Descontos',
  'Total do Frete': 'Frete',
  Seguros: 'Seguros',
};
