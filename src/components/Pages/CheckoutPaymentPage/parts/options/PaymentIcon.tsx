import { BOLETO, PIX, WALLET } from '../../paymentOptions';
import { Path, Svg } from '@/components/Shared/Svg';
import { AmeLogo, PixLogo } from '@/components/Shop/Payment/PaymentLogos';
import { colors } from '@/theme/colors';

const INACTIVE = '#767676';

/** A payment group's icon: coloured when selected, otherwise grey. */
export function PaymentIcon({ group, isActive }: { group: string; isActive: boolean }) {
  const paint = (color: string) => (isActive ? color : INACTIVE);
  const logoColor = isActive ? undefined : INACTIVE;
  if (group === WALLET) return <AmeLogo size={40} color={logoColor} />;
  if (group === PIX) return <PixLogo size={36} color={logoColor} />;
  return (
    <Svg aria-hidden width={36} height={36} viewBox="0 0 36 36">
      {group === BOLETO && (
        <Path
          d="M4 7h3v22H4zM9 7h1.5v22H9zM12.5 7h3v22h-3zM18 7h1.5v22H18zM21.5 7h1.5v22h-1.5zM25 7h3v22h-3zM30 7h2v22h-2z"
          fill={paint(colors.black)}
        />
      )}
      {group !== BOLETO && (
        <>
          <Path
            d="M6 7h24a3 3 0 0 1 3 3v16a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3V10a3 3 0 0 1 3-3z"
            fill={paint('#007BBD')}
          />
          <Path d="M3 12h30v5H3z" fill={isActive ? colors.black : '#4A4A4A'} />
          <Path d="M7 21h9v3H7z" fill={colors.white} />
        </>
      )}
    </Svg>
  );
}
