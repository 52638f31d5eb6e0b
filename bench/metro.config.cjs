const config = require('../metro.config.js');

// The app's own bundler with its own settings, begun at the empty app.
const emptyApp = { type: 'sourceFile', filePath: require.resolve('./emptyApp.tsx') };
const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) =>
  name === './index.ts' ? emptyApp : resolveRequest(context, name, platform);

module.exports = config;
