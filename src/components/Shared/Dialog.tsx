import { StyleSheet } from 'react-native';
import { DialogCard, type DialogCardProps } from './DialogCard';
import { Overlay, type OverlayProps } from './Overlay';

interface Props extends DialogCardProps, Pick<OverlayProps, 'label' | 'onBack' | 'isPrompt'> {
  visible: boolean;
}

/** A card or sheet over the dimmed screen. Callers add nothing for keyboard or bottom safe area. */
export function Dialog({ visible, label, onBack, isPrompt, ...card }: Props) {
  return (
    <Overlay
      visible={visible}
      label={label}
      onBack={onBack}
      isPrompt={isPrompt}
      isSheet={card.isSheet}
      animationType={card.isSheet ? 'slide' : 'fade'}
      style={styles.screen}
    >
      <DialogCard {...card} />
    </Overlay>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
