import {
  StyleSheet,
  // @ts-expect-error A private export of react-native-web that converts styles to CSS classes.
  unstable_createElement as createStyled,
  type ViewProps,
} from 'react-native';

/** Web: a bare element. The `View` of react-native-web runs six effects per instance. */
export const Box = ({ style, ...props }: ViewProps) =>
  createStyled('div', { ...props, style: [styles.box$raw, style] });

// The defaults of react-native-web. It compiles a style with this name suffix into one class.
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
