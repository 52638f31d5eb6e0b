// The runtime for `import()`. Expo includes it in the app bundle, which is too late for this file.
import 'expo/src/async-require/setup';
import 'expo/src/async-require/index';

// scripts/webApp.mjs preloads that bundle; it has arrived by DOMContentLoaded.
document.addEventListener('DOMContentLoaded', () => void import('./registerApp'));
