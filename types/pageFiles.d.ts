/** The bundler gives these files' texts; they run in pages, not in the app. */
declare module '*.page.js' {
  const text: string;
  export default text;
}
declare module '*.css' {
  const text: string;
  export default text;
}
declare module 'leaflet/dist/leaflet.js' {
  const text: string;
  export default text;
}
