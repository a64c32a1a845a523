/** The browser toolkit speaks React Native's types, with the web's own styles and roles on top. */
declare module 'react-native-web' {
  import type { ComponentType } from 'react';

  export * from 'react-native';
  // Declared here, `View` and `Text` take precedence over those of `export *`. Their open props
  // let web-only ones through, but misspelt props pass too.
  export const View: ComponentType<Record<string, unknown>>;
  export const Text: ComponentType<Record<string, unknown>>;
  export const StyleSheet: {
    /**
     * Returns the type it was given, so the names of the styles stay checked.
     */
    create<Styles extends Record<string, Record<string, unknown>>>(styles: Styles): Styles;
    flatten(style: unknown): Record<string, unknown>;
  };
}
declare module 'react-native-web/exports/Text' {
  export { Text as default } from 'react-native-web';
}
/**
 * Inner paths of the package need declarations of their own; the one above doesn't cover them.
 */
declare module 'react-native-web/dist/modules/createDOMProps/index.js' {
  export default function createDOMProps(
    tag: string,
    props: object,
    options?: object,
  ): Record<string, unknown>;
}
declare module 'react-native-web/dist/exports/StyleSheet/compiler/createReactDOMStyle.js' {
  export default function createReactDOMStyle(
    style: object,
    isInline?: boolean,
  ): Record<string, unknown>;
}
