import { useState } from 'react';
import { LayoutAnimation } from 'react-native';

const SPRING = { type: 'spring', property: 'scaleXY', springDamping: 2 } as const;

/** The state of a section that starts closed. On a phone, its change of height is animated. */
export function useCollapsible() {
  const [isOpen, setIsOpen] = useState(false);
  function toggle() {
    LayoutAnimation.configureNext({
      duration: 700,
      create: SPRING,
      update: SPRING,
      delete: SPRING,
    });
    setIsOpen(!isOpen);
  }
  return { isOpen, toggle };
}
