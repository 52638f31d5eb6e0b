import { Path, Svg } from '@/components/Shared/Svg';

/** The digital wallet's logo. */
export const WalletLogo = () => (
  <Svg role="img" aria-label="carteira digital" width={40} height={32} viewBox="0 0 40 32">
    <Path
      d="M6 4h26a4 4 0 0 1 4 4v18a4 4 0 0 1-4 4H6a4 4 0 0 1-4-4V8a4 4 0 0 1 4-4z"
      fill="#D6004F"
    />
    <Path d="M24 13h14v9H24a4.5 4.5 0 0 1 0-9z" fill="#1B1B4B" />
    <Path d="M25 15.5a2 2 0 1 0 .01 0z" fill="#ffffff" />
  </Svg>
);
