/**
 * Holds nothing but one fixed string as its default export.
 */
export default 'asset';
