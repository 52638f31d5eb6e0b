const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { settingsFile } = require('./scripts/settings.ts');

const config = getDefaultConfig(__dirname);
const settings = path.resolve(__dirname, settingsFile());

// `#settings` is whichever settings file this build was started with.
config.resolver.resolveRequest = (context, name, platform) =>
  name === '#settings'
    ? { type: 'sourceFile', filePath: settings }
    : context.resolveRequest(context, name, platform);

module.exports = config;
