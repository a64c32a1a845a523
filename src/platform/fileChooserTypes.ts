export interface FileChooserProps {
  /**
   * Hears one JSON text at most: `{files: [{name, type, dataUrl}]}`, `{cancelled: true}`, or
   * `{error}` when a file couldn't be read.
   */
  onMessage: (text: string) => void;
}
