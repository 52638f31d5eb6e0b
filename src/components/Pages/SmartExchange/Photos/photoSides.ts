/*
 * Lists the sides of the notebook to photograph, with the wording and the example picture for
 * each. The photos page maps the list to cards, so the order here is the order on screen and also
 * gives the card numbers: screen is 1 and bottom is 8.
 */
import type { ImageSourcePropType } from 'react-native';
import type { PhotoSide } from '@/contexts/SmartExchange/SmartExchangeProvider';

/**
 * The texts carry their own Portuguese preposition and article, because they are placed straight
 * after "Foto". For the top side, the title reads "7. Foto da parte de cima" and the remove
 * button's label "Remover foto de cima".
 */
export interface SideDescription {
  /**
   * Selects the uri in the stored photos and serves as the React key of the card, so a side may
   * appear only once in the list.
   */
  side: PhotoSide;
  /** Completes "Foto …" in the title and in the illustration's label. */
  name: string;
  /** Completes the labels of the thumbnail and of its remove button. */
  shortName: string;
  illustration: ImageSourcePropType;
}

export const PHOTO_SIDES: SideDescription[] = [
  {
    side: 'screen',
    name: 'da tela',
    shortName: 'da tela',
    illustration: require('@/assets/tradeIn/notebook-screen.png'),
  },
  {
    side: 'keyboard',
    name: 'do teclado',
    shortName: 'do teclado',
    illustration: require('@/assets/tradeIn/notebook-keyboard.png'),
  },
  {
    side: 'front',
    name: 'da frente (fechado)',
    shortName: 'da frente',
    illustration: require('@/assets/tradeIn/notebook-front.png'),
  },
  {
    side: 'back',
    name: 'da parte traseira (fechado)',
    shortName: 'da parte traseira',
    illustration: require('@/assets/tradeIn/notebook-back.png'),
  },
  {
    side: 'left',
    name: 'do lado esquerdo (fechado)',
    shortName: 'do lado esquerdo',
    illustration: require('@/assets/tradeIn/notebook-left.png'),
  },
  {
    side: 'right',
    name: 'do lado direito (fechado)',
    shortName: 'do lado direito',
    illustration: require('@/assets/tradeIn/notebook-right.png'),
  },
  {
    side: 'top',
    name: 'da parte de cima',
    shortName: 'de cima',
    illustration: require('@/assets/tradeIn/notebook-top.png'),
  },
  {
    side: 'bottom',
    name: 'da parte de baixo',
    shortName: 'da parte de baixo',
    illustration: require('@/assets/tradeIn/notebook-bottom.png'),
  },
];
