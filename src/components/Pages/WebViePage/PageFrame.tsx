import { WebView } from 'react-native-webview';

export const PageFrame = ({ url }: { url: string }) => (
  <WebView source={{ uri: url }} originWhitelist={['https://*']} />
);
