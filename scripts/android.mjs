import { installPackages, must } from './steps.mjs';

// There is no APK without Android's own tools; what can be proved without them is proved here.
await installPackages();
await must('Android bundle', 'expo', ['export', '-p', 'android', '--output-dir', 'dist-android']);
await must('Android project', 'expo', ['prebuild', '-p', 'android', '--no-install', '--clean']);
await must('Android manifest', 'node', ['scripts/check-android.ts']);
