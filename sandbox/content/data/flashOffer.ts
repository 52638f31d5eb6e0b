import { daysFromNow } from '../../catalogue/data/coupons.ts';
import { picture } from './home.ts';

/** The flash-offer strip above the listings, in the legacy home document's format. */
export const flashOffer = () => ({
  blocks: [
    {
      type: 'OFERTA_RELAMPAGO',
      images: [
        {
          img: picture(27, 'oferta-relampago'),
          link: '',
          text: 'Semana Truvak',
          subtext: 'Só no aplicativo',
          endDate: daysFromNow(2),
          counterShow: true,
          counterByPeriod: false,
          displayOnAllPage: true,
          typeBanner: 'collection',
          collection: { id: '2004' },
        },
        { img: picture(28, 'oferta-notebook'), link: null },
        { img: picture(29, 'oferta-headset'), link: '' },
      ],
      products: [{ productId: '301000' }],
    },
  ],
});
