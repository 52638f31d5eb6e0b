import { ScrollView } from 'react-native';
import { RefreshButton } from '../RefreshButton';
import type { RefreshableScrollProps } from './types';

export const RefreshableScroll = ({ children, ...refresh }: RefreshableScrollProps) => (
  <ScrollView contentContainerStyle={{ flexGrow: 1 }}>
    <RefreshButton {...refresh} />
    {children}
  </ScrollView>
);
