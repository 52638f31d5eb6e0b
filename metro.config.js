const path = require('node:path');
const {
  withSentryExcludeServerOnlyResolver,
  withSentryFeedbackResolver,
  withSentryResolver,
} = require('@sentry/react-native/metro');
const { getDefaultConfig } = require('expo/metro-config');
const { enabledServices, NOT_CONNECTED_NOTICE } = require('./scripts/outsideServices.ts');
const { hasRealBackEnds, loadSettings } = require('./scripts/settings.ts');

const config = getDefaultConfig(__dirname);
const { file, settings } = loadSettings(__dirname);
const adapters = new Map(
  enabledServices(settings)
    .flatMap((service) => Object.entries(service.adapters))
    .map((pair) => pair.map((name) => path.join(__dirname, name))),
);

if (hasRealBackEnds(settings)) console.warn(NOT_CONNECTED_NOTICE);

config.resolver.resolveRequest = (context, name, platform) => {
  // `#settings` is whichever settings file this build was started with.
  if (name === '#settings') return { type: 'sourceFile', filePath: file };
  // The HTML parser needs it only to read feeds, and it brings a second copy of `entities`.
  const isFeedReader = name === 'domutils' && context.originModulePath.includes('htmlparser2');
  if (platform !== 'web' && isFeedReader) return { type: 'empty' };
  // The form resolvers require its CommonJS build, which would be a second copy.
  const isESMImport = context.isESMImport || name === 'react-hook-form';
  const resolved = context.resolveRequest({ ...context, isESMImport }, name, platform);
  // On a phone, the adapter of each service that has a key replaces its recorder.
  const adapter = platform !== 'web' && adapters.get(resolved.filePath);
  return adapter ? { type: 'sourceFile', filePath: adapter } : resolved;
};

// Sentry imports its session replay, feedback form and server integrations, which phones don't use.
module.exports = withSentryResolver(
  withSentryFeedbackResolver(withSentryExcludeServerOnlyResolver(config)),
);
