import { registerRootComponent } from 'expo';
import '@/startUp/fetchIdentityClient';
import { App } from '@/App';
import { showKitInstead } from '@/startUp/showKitInstead';

if (!__DEV__ || !showKitInstead()) registerRootComponent(App);
