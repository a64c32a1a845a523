export interface PickOptions {
  media: 'photo' | 'mixed';
  /** How many at most. */
  limit: number;
  /** Of 1, for photos; videos come as they are. */
  quality: number;
  maxWidth?: number;
  maxHeight?: number;
  /** Photos bring their content along. */
  base64?: boolean;
}

export interface PickedItem {
  uri: string;
  type?: string;
  fileName?: string;
  base64?: string;
}
