/*
 * Puts a card over a "Remover" button and slides it left to uncover the button. React state isOpen
 * tells which side is at rest, while the animated offset holds the position. createSwipe builds
 * the offset and gesture handlers once per mounted card, and slideTo changes state and position
 * together.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, PanResponder, Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

const ACTION_WIDTH = 96;

const restingAt = (isOpen: boolean) => (isOpen ? -ACTION_WIDTH : 0);

interface Props {
  onPress(): void;
  onRemove(): void;
  children: ReactNode;
}

/** A card that reveals "Remover" when swiped to the left, or through its options button. */
export function SwipeToRemove({ onPress, onRemove, children }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  // The initializer runs once per mount, so the offset and the drag flag survive renders.
  const [{ offset, slideTo, handlersOf, consumeDrag }] = useState(() => createSwipe(setIsOpen));
  useEffect(() => () => offset.stopAnimation(), [offset]);

  function handlePress() {
    // consumeDrag must come first, or the click that ends a mouse drag would open the message or
    // close the card.
    if (consumeDrag()) return;
    if (isOpen) slideTo(false);
    else onPress();
  }

  return (
    <View style={styles.frame}>
      <Pressable
        accessibilityRole="button"
        aria-hidden={!isOpen}
        disabled={!isOpen}
        style={styles.action}
        onPress={onRemove}
      >
        <Text family={fonts.semibold} color={colors.white}>
          Remover
        </Text>
      </Pressable>
      <Animated.View
        {...handlersOf(isOpen)}
        style={[styles.card, { transform: [{ translateX: offset }] }]}
      >
        <Pressable accessibilityRole="link" onPress={handlePress}>
          {children}
        </Pressable>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Opções da mensagem"
          aria-expanded={isOpen}
          style={styles.options}
          onPress={() => slideTo(!isOpen)}
        >
          <Icon set="community" name="dots-vertical" size={18} color={colors.gray} />
        </Pressable>
      </Animated.View>
    </View>
  );
}

function createSwipe(setIsOpen: (isOpen: boolean) => void) {
  const offset = new Animated.Value(0);
  let wasDragged = false;

  /** A browser sends a click when a drag with the mouse ends. That click is not a press. */
  function consumeDrag(): boolean {
    const result = wasDragged;
    wasDragged = false;
    return result;
  }

  function slideTo(isOpen: boolean) {
    setIsOpen(isOpen);
    const toValue = restingAt(isOpen);
    Animated.timing(offset, { toValue, duration: 150, useNativeDriver: false }).start();
  }

  // wasOpen fixes where the drag starts. The position stays between -96 and 0, however far the
  // finger goes.
  function responder(wasOpen: boolean) {
    const positionAt = (dx: number) =>
      Math.max(-ACTION_WIDTH, Math.min(0, restingAt(wasOpen) + dx));
    return PanResponder.create({
      // Clears a flag left by an earlier drag, then returns false so that the touch still reaches
      // the buttons.
      onStartShouldSetPanResponderCapture: () => {
        wasDragged = false;
        return false;
      },
      onPanResponderGrant: () => void (wasDragged = true),
      // Claims mostly horizontal moves: dx 20 with dy 5 passes (20 > 17), with dy 10 it does not
      // (20 > 22), leaving vertical scrolling alone.
      onMoveShouldSetPanResponder: (_event, { dx, dy }) => Math.abs(dx) > 12 + Math.abs(dy),
      onPanResponderMove: (_event, { dx }) => offset.setValue(positionAt(dx)),
      // Past half the width the card opens: from closed, dx -60 gives -60, below -48. From open,
      // dx 60 gives -36, so it closes.
      onPanResponderRelease: (_event, { dx }) => slideTo(positionAt(dx) < -ACTION_WIDTH / 2),
      onPanResponderTerminationRequest: () => false,
      // An interrupted drag returns to the side it started from.
      onPanResponderTerminate: () => slideTo(wasOpen),
    }).panHandlers;
  }

  const [whenOpen, whenClosed] = [responder(true), responder(false)];
  return {
    offset,
    slideTo,
    consumeDrag,
    handlersOf: (isOpen: boolean) => (isOpen ? whenOpen : whenClosed),
  };
}

const styles = StyleSheet.create({
  frame: {
    flex: 1,
    marginHorizontal: 16,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.alto,
  },
  action: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    width: ACTION_WIDTH,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.dangerColor,
  },
  card: { backgroundColor: colors.white, userSelect: 'none' },
  options: { position: 'absolute', top: 0, right: 0, padding: 11 },
});
