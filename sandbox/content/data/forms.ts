import { picture } from './home.ts';

/** Forms that a banner opens. */
export const forms = [
  {
    id: 'clube-beta',
    title: 'Teste antes de todo mundo',
    description: 'Conte um pouco de você e receba produtos Norv antes do lançamento.',
    image_url: picture(71, 'formulario'),
    fields: [
      { field: 'name', title: 'Nome completo', type: 'text', required: true },
      { field: 'email', title: 'E-mail', type: 'email', required: true },
      { field: 'phone_number', title: 'Celular', type: 'phone_number', required: true },
      {
        field: 'reason',
        title: 'O que você gostaria de testar?',
        type: 'text_area',
        required: false,
      },
    ],
  },
];
