import { registerRootComponent } from 'expo';
import { showKitInstead } from './showKitInstead';
import { App } from '@/App';
import { fetchBannerAhead } from '@/components/Shop/Blocks/fetchBannerAhead';
import { readDismissalsAhead } from '@/components/Shop/Blocks/HelloBar/dismissal';
import { homeContent } from '@/stores/homeContent';

homeContent.whenAhead(fetchBannerAhead);
homeContent.whenAhead(readDismissalsAhead);
if (!__DEV__ || !showKitInstead()) registerRootComponent(App);
