/** Native calls name a file by its path, the app by its `file://` address. */
export const plainPath = (uri: string): string => uri.replace(/^file:\/\//, '');
