// What `import()` needs. The kit brings it with the app's own code, which is late for this one.
import 'expo/src/async-require/setup';
import 'expo/src/async-require/index';

// That code is already on its way, see scripts/webApp.mjs. At this event it is there.
document.addEventListener('DOMContentLoaded', () => void import('./registerApp'));
