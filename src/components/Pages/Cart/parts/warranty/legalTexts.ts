/** The insurance terms. The store and the insurer supply the wording. */
export const LEGAL_TEXTS = [
  {
    title: 'Autorização de Pagamento de Prêmio',
    paragraphs: [
      'Autorizo que o prêmio do seguro seja cobrado junto com os produtos desta compra, na forma de pagamento que eu escolher.',
      'A cobertura começa na data indicada no bilhete de seguro, que será enviado por e-mail depois da venda.',
      '1. Posso desistir do seguro em até 7 (sete) dias corridos, contados da contratação.',
      '2. Se o prêmio for parcelado, o pagamento da primeira parcela vale como pagamento do prêmio.',
    ],
  },
  {
    title: 'Coleta de Dados Pessoais',
    paragraphs: [
      'De acordo com a Lei nº 13.709, de 14 de agosto de 2018 (Lei Geral de Proteção de Dados Pessoais), autorizo a seguradora a usar meus dados pessoais para a contratação do seguro, a regulação de sinistros e a prestação de assistência.',
    ],
  },
  {
    title: 'Informações Legais do Seguro',
    paragraphs: [
      'A Norv atua como representante da seguradora Assurant no seguro de garantia estendida. Os ramos de seguro estão registrados na SUSEP, e os números dos processos constam do bilhete e das condições gerais.',
      'A contratação do seguro é opcional. Ele pode ser cancelado em até 7 (sete) dias corridos, com devolução integral do valor pago.',
      'O prêmio já inclui o Imposto sobre Operações Financeiras (IOF) de 7,38%.',
      'É proibido condicionar qualquer desconto no produto à contratação do seguro.',
      'Os canais de atendimento ao cliente, de aviso de sinistro e da ouvidoria da seguradora constam do bilhete de seguro.',
      'A remuneração da loja no seguro de garantia estendida é de 60% do prêmio líquido.',
    ],
  },
];
