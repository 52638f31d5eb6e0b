/* global __dirname */
const { disabledPackages } = require('./scripts/outsideServices.ts');
const { loadSettings } = require('./scripts/settings.ts');

// Keeps the packages of services without a key out of the native projects.
const unlinked = { platforms: { android: null, ios: null } };
const packages = disabledPackages(loadSettings(__dirname).settings);

module.exports = { dependencies: Object.fromEntries(packages.map((name) => [name, unlinked])) };
