import { Dimensions, StatusBar } from 'react-native';

// Shared by all cases, because loading React Native again for each is slow.
const reactNative = { Dimensions, StatusBar };
const safeArea = { initialWindowMetrics: { insets: { top: 0 } } };
jest.doMock('react-native', () => reactNative);
jest.doMock('react-native-safe-area-context', () => safeArea);

/** The font sizes for this window. Only Android reports the status bar's height directly. */
async function sizesIn(width: number, height: number, statusBar?: number, safeTop = 0) {
  Dimensions.set({ window: { width, height, scale: 1, fontScale: 1 } });
  StatusBar.currentHeight = statusBar;
  safeArea.initialWindowMetrics.insets.top = safeTop;
  let sizes!: typeof import('./sizes').fontSizes;
  await jest.isolateModulesAsync(async () => {
    sizes = (await import('./sizes')).fontSizes;
  });
  return [sizes.title, sizes.text, sizes.comparativeShowcase.titleShowcase, sizes.cartResume.title];
}

test.each([
  ['the reference phone', [360, 704, 24], [22, 14, 13, 18]],
  ['a longer phone', [360, 800, 24], [25, 16, 14, 18]],
  ['an iPhone', [360, 727, undefined, 47], [22, 14, 13, 18]],
  ['a phone on its side, bar included', [800, 360, 24], [26, 16, 15, 18]],
  ['a square window, less the bar', [704, 704, 24], [22, 14, 13, 18]],
  ['a browser', [360, 680], [22, 14, 13, 18]],
  ['a zoomed browser', [320, 340], [22, 14, 13, 18]],
])('%s', async (_, window, sizes) => {
  expect(await sizesIn(...(window as [number, number]))).toEqual(sizes);
});
