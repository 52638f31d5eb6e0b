import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { EvaluationList } from './EvaluationList';
import { EvaluationForm } from './Form/EvaluationForm';
import { PostLoginBiometricPrompt } from '@/components/Shop/Login/PostLoginBiometricPrompt';
import type { ScreenParams, ScreenProps } from '@/navigation/params';
import { onCustomerLeft } from '@/services/session/currentCustomer';
import { colors } from '@/theme/colors';

export function ProductEvaluation({ route, navigation }: ScreenProps<'ProductEvaluation'>) {
  const { product, newRatingEnabled, justLoggedIn } = route.params;
  // The form belongs to the buyer: the next customer must not find it, or the draft in it.
  useEffect(() => {
    if (!newRatingEnabled) return;
    return onCustomerLeft(() => navigation.setParams({ newRatingEnabled: false }));
  }, [navigation, newRatingEnabled]);

  return (
    <View style={styles.page}>
      <PostLoginBiometricPrompt navigation={navigation} justLoggedIn={justLoggedIn} />
      <ListOrForm key={`${product.productId} ${Boolean(newRatingEnabled)}`} {...route.params} />
    </View>
  );
}

function ListOrForm({
  product,
  newRatingEnabled,
  selectedTagIndex,
}: ScreenParams['ProductEvaluation']) {
  const [newAval, setNewAval] = useState(false);
  if (newAval) return <EvaluationForm product={product} setNewAval={setNewAval} />;
  return (
    <EvaluationList
      productId={product.productId}
      setNewAval={setNewAval}
      newRatingEnabled={newRatingEnabled}
      initialSelectedTagIndex={selectedTagIndex}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
