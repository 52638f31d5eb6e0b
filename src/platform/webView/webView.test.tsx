import { fireEvent, render, screen } from '@testing-library/react-native';
import { useImperativeHandle } from 'react';
import { Linking } from 'react-native';
import { isAllowedUrl } from './isAllowedUrl';
import { WebView } from '.';

const mockNative = jest.fn((_props: Record<string, (event: object) => unknown>) => null);
jest.mock('react-native-webview', () => ({ WebView: (props: never) => mockNative(props) }));

test.each([
  ['https://a.example/x?y', 'https://a.example/path', true],
  ['https://cdn.a.example', 'https://a.example', false],
  ['https://cdn.a.example', 'https://*.a.example', true],
  ['https://A.example', 'https://*.a.example', true],
  ['https://nota.example', 'https://*.a.example', false],
  ['https://b.example/?x=.a.example', 'https://*.a.example', false],
  ['https://a.example@b.example', 'https://a.example', false],
  ['https://a.example.b.example', 'https://a.example', false],
  ['https://a.example:8443', 'https://a.example', false],
  ['http://a.example', 'https://a.example', false],
  ['https://b.example', 'https://*', true],
  ['http://b.example', 'https://*', false],
  ['javascript:alert(1)', 'https://*', false],
  ['null', 'https://*', false],
])('%s against the allowed origin %s is %s', (url, entry, isAllowed) => {
  expect(isAllowedUrl(url, [entry])).toBe(isAllowed);
});

test('a page that fails to load offers a retry', async () => {
  const reload = jest.fn();
  mockNative.mockImplementationOnce(({ ref, renderError }) => {
    useImperativeHandle(ref as never, () => ({ reload }));
    return renderError!({}) as never;
  });
  const source = { uri: 'https://a.example' };
  await render(<WebView title="Página" source={source} allowedOrigins={[source.uri]} />);
  await fireEvent.press(screen.getByRole('button', { name: 'Tentar novamente' }));
  expect(reload).toHaveBeenCalled();
});

test('other origins cannot be navigated to and cannot send messages', async () => {
  const handlers = { onMessage: jest.fn(), onBlockedNavigation: jest.fn() };
  const source = { html: '<p>Olá</p>', baseUrl: 'https://own.example' };
  await render(
    <WebView title="Página" source={source} allowedOrigins={['https://a.example']} {...handlers} />,
  );
  const [native] = mockNative.mock.lastCall!;
  const urls = ['https://own.example/', 'https://a.example/x', 'https://b.example/', 'intent://x'];

  const loads = urls.map((url) => native.onShouldStartLoadWithRequest!({ url, isTopFrame: true }));
  expect(loads).toEqual([true, true, false, false]);
  expect(handlers.onBlockedNavigation.mock.calls.flat()).toEqual(urls.slice(2));

  handlers.onBlockedNavigation.mockClear();
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  urls.forEach((targetUrl) => native.onOpenWindow!({ nativeEvent: { targetUrl } }));
  expect(openURL.mock.calls.flat()).toEqual(urls.slice(0, 2));
  expect(handlers.onBlockedNavigation.mock.calls.flat()).toEqual(urls.slice(2));

  urls.forEach((url) => native.onMessage!({ nativeEvent: { url, data: url } }));
  expect(handlers.onMessage.mock.calls.flat()).toEqual(urls.slice(0, 2));
});
