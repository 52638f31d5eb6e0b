import { registerRootComponent } from 'expo';
import { showStyleGuideInstead } from './showStyleGuideInstead';
import { App } from '@/App';
import { fetchBannerAhead } from '@/components/Shop/Blocks/fetchBannerAhead';
import { readDismissalsAhead } from '@/components/Shop/Blocks/HelloBar/dismissal';
import { restoreStoredToken } from '@/contexts/Login/LoginProvider';
import { homeContent } from '@/stores/homeContent';

// The first render then knows whether a customer is logged in, and shows the right hello bar.
void restoreStoredToken();
homeContent.whenAhead(fetchBannerAhead);
homeContent.whenAhead(readDismissalsAhead);
if (!__DEV__ || !showStyleGuideInstead()) registerRootComponent(App);
