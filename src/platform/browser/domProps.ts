import createDOMProps from 'react-native-web/dist/modules/createDOMProps/index.js';

/** The toolkit's own step from properties to attributes; a chosen button is "pressed" in a page. */
export default function createButtonProps(tag: string, props: object, options?: object) {
  const { 'aria-selected': isSelected, ...rest } = createDOMProps(tag, props, options);
  if (isSelected === undefined) return rest;
  return { ...rest, [rest.role === 'button' ? 'aria-pressed' : 'aria-selected']: isSelected };
}
