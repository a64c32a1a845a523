/** A file as a multipart request carries it. */
export interface FilePart {
  uri: string;
  type: string;
  name: string;
}

export interface DownloadOptions {
  url: string;
  headers?: Record<string, string>;
  /** Name of the new file in the cache directory. */
  fileName: string;
  /** Without it the download lasts as long as its connection. */
  timeoutMs?: number;
}

export interface Download {
  /** The `file://` address of what the server sent, whatever the status. */
  uri: string;
  status?: number;
  headers: Record<string, string | string[]>;
}
