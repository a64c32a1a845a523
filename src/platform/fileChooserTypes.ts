export interface FileChooserProps {
  /**
   * Hears one JSON text at most: `{files: [{name, type, dataUrl}]}`, `{cancelled: true}`, or
   * `{error: "too_large" | "read_failed"}` when a file couldn't be read.
   */
  onMessage: (text: string) => void;
}

/** What a phone can hold in its memory as text, several times over. */
export const MOST_BYTES = 50 * 1024 ** 2;
