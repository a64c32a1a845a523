/** Scripts and styles for the pages inside the app: code imports them as texts. */
const PAGE_FILES = /\.css$|\.page\.js$|leaflet\.js$/;

const asText = () => ({
  parserOverride: (text, options, parse) =>
    parse(`module.exports = ${JSON.stringify(text)};`, options),
});

module.exports = (api) => {
  // Node has async functions of its own, which take half the time of translated ones.
  const unstable_preserveAsync = api.caller((caller) => caller?.name === 'babel-jest');
  return {
    presets: [
      ['module:@react-native/babel-preset', { customTransformOptions: { unstable_preserveAsync } }],
    ],
    overrides: [{ test: PAGE_FILES, plugins: [asText] }],
  };
};
