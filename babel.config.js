module.exports = (api) => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    // Jest runs CommonJS, where `import()` must become a `require` that is waited for.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
