import type { SecondTap } from './types';

function dropSecondClick(event: MouseEvent): void {
  if (event.detail < 2) return;
  event.stopPropagation();
  event.preventDefault();
}

export const secondTap = {
  ignore: () => document.addEventListener('click', dropSecondClick, { capture: true, once: true }),
  rootProps: {},
} satisfies SecondTap;
