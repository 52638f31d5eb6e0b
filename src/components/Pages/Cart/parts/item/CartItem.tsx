import { useNavigation } from '@react-navigation/native';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import type { CartLine } from '../../cartLines';
import { CartItemRowSkeleton } from './CartItemRowSkeleton';
import { InsuranceBox } from './InsuranceBox';
import { ItemPrice } from './ItemPrice';
import { giftName, itemName } from './itemTexts';
import { Quantity } from './Quantity';
import { useItemRecord } from './useItemRecord';
import { type LineOperations, useLineQuantity } from './useLineQuantity';
import { Icon } from '@/components/Shared/Icon';
import { Picture } from '@/components/Shared/Picture';
import { Text } from '@/components/Shared/Text';
import { isGift } from '@/contexts/Cart/lineRules';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { isKitMember } from '@/contexts/KitLook/useKitlook';
import type { AppNavigation } from '@/navigation/params';
import type { Benefit, OrderFormItem } from '@/services/checkout/orderForm';
import { offerOf } from '@/services/catalogue/products';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes, lengths } from '@/theme/sizes';

interface Props extends CartLine, LineOperations {
  openModalInsurance(): void;
  /** The order form's kit benefits. */
  benefits: Benefit[];
  /** The order form's warranty lines. */
  insuranceItems: OrderFormItem[];
}

export function CartItem(props: Props) {
  const { product: line, index, duplicate, benefits, insuranceItems, openModalInsurance } = props;
  const selectedInsurances = useCartProducts((cart) => cart.selectedInsurances);
  const { record, isLoading } = useItemRecord(line);
  const sku = record?.items?.[0];
  const { title: name, subtitle } = itemName(line, sku);
  const stock = offerOf(record).AvailableQuantity;
  const quantity = useLineQuantity({ ...props, name, stock });
  const navigation = useNavigation<AppNavigation>();

  const insurances = selectedInsurances.filter(({ productId }) => productId === line.productId);
  const hasGiftLook = isGift(line);
  if (isLoading) {
    return (
      <View style={styles.card}>
        <CartItemRowSkeleton isGift={hasGiftLook} withInsurance={insurances.length > 0} />
      </View>
    );
  }

  const title = hasGiftLook ? giftName(line) : name;
  const isKit = !duplicate && isKitMember(benefits, line);
  const isLeaving = quantity.shown === 0;

  /** Opens the product in the cart tab, also from the checkout route, which has no product page. */
  function openProduct() {
    const params = { productId: line.productId };
    navigation.navigate('homepage', {
      screen: 'Carrinho',
      params: { screen: 'ProductDetailsPage', params, initial: false },
    });
  }

  const pictureSize = lengths[hasGiftLook ? 100 : 120];
  const picture = (
    <Picture
      uri={sku?.images?.[0]?.imageUrl || line.imageUrl}
      width={pictureSize}
      height={pictureSize}
      style={hasGiftLook && styles.giftPicture}
    />
  );

  return (
    <View style={[styles.card, isKit && styles.inKit]}>
      <View
        aria-busy={quantity.isBusy}
        style={[
          styles.row,
          isLeaving && styles.leaving,
          { pointerEvents: isLeaving ? 'none' : 'auto' },
        ]}
      >
        {index === 0 && benefits.length > 0 && <Text style={styles.label}>Kit personalizado</Text>}
        {hasGiftLook && <Text style={styles.label}>Brinde</Text>}
        <View style={styles.columns}>
          <View style={styles.left}>
            {hasGiftLook ? (
              picture
            ) : (
              <>
                <Pressable
                  accessibilityRole="link"
                  accessibilityLabel={`Ver ${title}`}
                  onPress={openProduct}
                >
                  {picture}
                </Pressable>
                <Quantity
                  quantity={quantity.shown}
                  isBusy={quantity.isBusy}
                  name={title}
                  onLess={quantity.less}
                  onMore={quantity.more}
                />
              </>
            )}
          </View>
          <View style={styles.right}>
            <Text style={[styles.title, !hasGiftLook && styles.besideTrash]}>{title}</Text>
            {!hasGiftLook && subtitle ? <Text style={styles.subtitle}>{subtitle}</Text> : null}
            <ItemPrice line={line} record={record} isKit={isKit} />
          </View>
        </View>
        {!hasGiftLook && (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`Remover ${title}`}
            hitSlop={6}
            onPress={quantity.trash}
            style={({ pressed }) => [styles.trash, pressed && styles.pressed]}
          >
            {isLeaving ? (
              <ActivityIndicator size="small" color={colors.blackGray} />
            ) : (
              <Icon set="feather" name="trash-2" size={lengths[18]} color={colors.blackGray} />
            )}
          </Pressable>
        )}
      </View>
      {insurances.length > 0 && (
        <InsuranceBox
          insuranceData={insurances}
          insuranceItems={insuranceItems}
          openModalInsurance={openModalInsurance}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginTop: 15, backgroundColor: colors.white },
  inKit: { marginTop: 1 },
  row: { padding: 16 },
  leaving: { opacity: 0.45 },
  label: {
    marginBottom: 8,
    color: colors.greenBadgeColor,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.text,
  },
  columns: { flexDirection: 'row', gap: 16 },
  left: { gap: 12 },
  giftPicture: { borderWidth: 1, borderColor: colors.grayLightBorder },
  right: { flex: 1, gap: 6 },
  title: { fontFamily: fonts.semibold, fontSize: fontSizes.text, lineHeight: lengths[20] },
  besideTrash: { paddingRight: 36 },
  subtitle: { color: colors.blackGray, fontSize: fontSizes.smallText },
  trash: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
  },
  pressed: { backgroundColor: colors.lightGray },
});
