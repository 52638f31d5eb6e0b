import { registerRootComponent } from 'expo';
import { showStyleGuideInstead } from './showStyleGuideInstead';
import { App } from '@/App';
import { preloadDismissals } from '@/components/Shop/Blocks/HelloBar/dismissal';
import { restoreStoredToken } from '@/contexts/Login/LoginProvider';
import { homeContent } from '@/stores/homeContent';

// The first render then knows whether a customer is logged in, and shows the right hello bar.
void restoreStoredToken();
homeContent.onPreloaded(preloadDismissals);
if (!__DEV__ || !showStyleGuideInstead()) registerRootComponent(App);
