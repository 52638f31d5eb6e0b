/** The reasons that the account deletion dialog offers, in display order. */
export const deletionReasons = [
  { id: 3, title: 'Não uso mais o aplicativo', description: null },
  { id: 1, title: 'Tenho outra conta', description: null },
  { id: 4, title: 'Recebo muitas mensagens e notificações', description: 'Comunicação' },
  { id: 2, title: 'Tive um problema com uma compra ou com o atendimento', description: null },
  { id: 7, title: 'Quero proteger meus dados pessoais', description: 'LGPD' },
  { id: 5, title: 'Outro motivo', description: null },
];
