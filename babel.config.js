/** Scripts and styles for the pages inside the app: code imports them as texts. */
const PAGE_FILES = /\.css$|\.page\.js$|leaflet\.js$/;

const asText = () => ({
  parserOverride: (text, options, parse) =>
    parse(`module.exports = ${JSON.stringify(text)};`, options),
});

module.exports = {
  presets: ['module:@react-native/babel-preset'],
  overrides: [{ test: PAGE_FILES, plugins: [asText] }],
};
