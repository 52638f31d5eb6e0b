import { registerRootComponent } from 'expo';
import { App } from '@/App';
import { showKitInstead } from '@/startUp/showKitInstead';

if (!__DEV__ || !showKitInstead()) registerRootComponent(App);
