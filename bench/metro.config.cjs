const config = require('../metro.config.js');

// The app's Metro configuration, with the empty app as entry.
const emptyApp = { type: 'sourceFile', filePath: require.resolve('./emptyApp.tsx') };
const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) =>
  name === './index.ts' ? emptyApp : resolveRequest(context, name, platform);

module.exports = config;
