import {
  StyleSheet,
  // @ts-expect-error Only the browser's React Native has it: it turns our styles into the page's own.
  unstable_createElement as createStyled,
  type ViewProps,
} from 'react-native';

/** The browser's side: an element and no more, where React Native's view gets six effects. */
export const Box = ({ style, ...props }: ViewProps) =>
  createStyled('div', { ...props, style: [styles.box$raw, style] });

// React Native's own defaults. It makes one class of a style whose name ends so.
const styles = StyleSheet.create({
  box$raw: {
    position: 'relative',
    zIndex: 0,
    display: 'flex',
    flexDirection: 'column',
    flexShrink: 0,
    flexBasis: 'auto',
    alignContent: 'flex-start',
    alignItems: 'stretch',
    boxSizing: 'border-box',
    minWidth: 0,
    minHeight: 0,
    margin: 0,
    padding: 0,
    border: '0 solid black',
  } as object,
});
