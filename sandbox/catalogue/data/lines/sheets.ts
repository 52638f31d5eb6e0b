/**
 * The features that a card shows with an icon, and those that a listing filters by. The platform
 * names the icon features differently in each product family.
 */
export interface Sheet {
  /**
   * Each key is a field name spelled as the platform has it, and each value is the plain feature
   * name that goes with it, so 'Icone - DPI' leads to 'Resolução' in category 7. The keys follow
   * no single pattern: 'Icone Tela' has no hyphen and 'Peso' has no prefix, so a key can't be
   * built from its value and has to be copied exactly. Keys like these are iterated in the order
   * in which they are written.
   */
  icons: Record<string, string>;
  /**
   * These are plain feature names, as in the values of `icons`, not the platform's icon names. A
   * filter needs no icon: 'Teclado numérico' in category 6 appears only here, and computers filter
   * by 'Tamanho da tela' while their icon feature is 'Tela'. Where a feature is in both places,
   * such as 'Painel' in category 3, both spellings must stay the same.
   */
  filters: string[];
}

/**
 * Categories 1 and 2 point to this one object, so an edit here reaches both, and changing one at
 * run time would change the other as well. If the two ever need different icons or filters, one of
 * them has to get an object of its own.
 */
const computer: Sheet = {
  icons: {
    'Icone - Processador': 'Processador',
    'Icone - Memória': 'Memória RAM',
    'Icone - Armazenamento': 'Armazenamento',
    'Icone - Gráfico': 'Placa de vídeo',
    'Icone - Tela': 'Tela',
    'Icone - Sistema Operacional': 'Sistema operacional',
  },
  filters: [
    'Processador',
    'Memória RAM',
    'Armazenamento',
    'Placa de vídeo',
    'Tamanho da tela',
    'Sistema operacional',
    'Cor',
  ],
};

/** By the id of the top category. */
export const sheets: Record<number, Sheet> = {
  1: computer,
  2: computer,
  3: {
    icons: {
      'Icone Tela': 'Tela',
      'Icone - Tipo de tela': 'Painel',
      'Icone Taxa de atualização': 'Taxa de atualização',
      'Icone - Tempo de resposta': 'Tempo de resposta',
      'Icone - Ergonomia': 'Ergonomia',
      'Icone - Tecnologia': 'Tecnologia',
    },
    filters: ['Tamanho da tela', 'Resolução', 'Taxa de atualização', 'Painel', 'Cor'],
  },
  4: {
    icons: {
      'Icone - Resolução': 'Resolução',
      'Icone - ANSI Lumens': 'Brilho',
      'Icone - Projeção': 'Projeção',
      'Icone - Vida util da lampada': 'Vida útil da lâmpada',
      'Icone - Correção de ângulo de imagem': 'Correção de imagem',
      'Icone - Sistema de Projeção': 'Sistema de projeção',
    },
    filters: ['Resolução', 'Brilho', 'Cor'],
  },
  5: {
    icons: {
      'Icone - Densidade da Espuma': 'Densidade da espuma',
      'Icone - Pistão': 'Pistão',
      'Icone - Peso Suportado': 'Peso suportado',
      'Icone - Ajustes': 'Ajustes',
      'Icone - Composição': 'Composição',
      'Icone - Suporte lombar': 'Suporte lombar',
    },
    filters: ['Peso suportado', 'Composição', 'Cor'],
  },
  6: {
    icons: {
      'Icone - Teclas': 'Teclas',
      'Icone - Layout': 'Layout',
      'Icone - Conectividade': 'Conectividade',
      'Icone - Iluminação': 'Iluminação',
      'Icone - Tamanho (fio)': 'Tamanho do fio',
    },
    filters: ['Teclas', 'Conectividade', 'Teclado numérico', 'Cor'],
  },
  7: {
    icons: {
      'Icone - DPI': 'Resolução',
      'Icone - Sensor': 'Sensor',
      'Icone - Conectividade': 'Conectividade',
      'Icone - Clicks suportados': 'Cliques',
      'Icone - Quantidade de botões': 'Botões',
      Peso: 'Peso',
    },
    filters: ['Conectividade', 'Resolução', 'Cor'],
  },
  8: {
    icons: {
      'Icone - Alto Falante': 'Alto-falante',
      'Icone - Microfone': 'Microfone',
      'Icone - Plug': 'Conexão',
      'Icone - Sensibilidade': 'Sensibilidade',
      'Icone - Funcionamento sem cabo': 'Funcionamento sem cabo',
    },
    filters: ['Conexão', 'Cor'],
  },
  9: {
    icons: {
      'Icone - Litros': 'Capacidade',
      'Icone - Tamanho': 'Tamanho',
      'Icone - Resistente a água': 'Resistente à água',
      'Icone - Acolchoado': 'Acolchoado',
      'Icone - Compartimentos': 'Compartimentos',
      'Icone - Dimensões': 'Dimensões',
    },
    filters: ['Capacidade', 'Tamanho', 'Cor'],
  },
  10: {
    icons: {
      'Icone - LED': 'LED',
      'Icone - Iluminação': 'Iluminação',
      'Icone - Fonte de alimentação': 'Alimentação',
      'Icone - Dimensões': 'Dimensões',
    },
    filters: ['Alimentação', 'Cor'],
  },
  11: {
    icons: {
      'Icone - Dimensões': 'Dimensões',
      'Icone - Design': 'Superfície',
      'Icone - Resistente a água': 'Resistente à água',
      'Icone - Cor': 'Cor',
    },
    filters: ['Dimensões', 'Superfície', 'Cor'],
  },
};
