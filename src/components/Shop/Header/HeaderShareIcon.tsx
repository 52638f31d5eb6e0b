import { Pressable, StyleSheet } from 'react-native';
import { shareEvent } from '@/analytics/commerceDecorators';
import { Icon } from '@/components/Shared/Icon';
import { environmentConstants } from '@/config/environmentConstants';
import { type ShareOption, useOptionShare } from '@/contexts/ShareOption/ShareOptionProvider';
import { showDialog } from '@/platform/dialog';
import { share } from '@/platform/share';
import { colors } from '@/theme/colors';

interface Props {
  size?: number;
  color?: string;
  margin?: number;
}

/** Shares the most recently opened product by a link that opens it in the app. */
export function HeaderShareIcon({ size = 22, color = colors.white, margin = 24 }: Props) {
  const product = useOptionShare();
  // After a browser reload no product may have been opened yet.
  if (!product.productId) return null;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Compartilhar"
      hitSlop={{ top: 20 - EDGE, left: 50 - EDGE, right: 50 - EDGE }}
      style={({ pressed }) => [
        styles.touch,
        { marginRight: margin - EDGE, opacity: pressed ? 0.6 : 1 },
      ]}
      onPress={() =>
        shareProduct(product).catch((error: Error) => showDialog({ title: error.message }))
      }
    >
      <Icon set="community" name="share-variant" size={size} color={color} />
    </Pressable>
  );
}

const shareProduct = shareEvent(async (product: ShareOption) => {
  const { ADMIN_API } = environmentConstants;
  await share({ message: `${ADMIN_API}/super-app/share/product/${product.productId}` });
  return product;
});

/** Browsers ignore `hitSlop`, so this much padding enlarges the touch area there too. */
const EDGE = 12;

const styles = StyleSheet.create({
  touch: { margin: -EDGE, marginBottom: 0, padding: EDGE, paddingBottom: 0 },
});
