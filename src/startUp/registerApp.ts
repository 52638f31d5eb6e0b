import { registerRootComponent } from 'expo';
import { showKitInstead } from './showKitInstead';
import { App } from '@/App';
import { fetchBannerAhead } from '@/components/Shop/Blocks/fetchBannerAhead';
import { homeContent } from '@/stores/homeContent';

homeContent.whenAhead(fetchBannerAhead);
if (!__DEV__ || !showKitInstead()) registerRootComponent(App);
