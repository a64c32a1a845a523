import { Share } from 'react-native';

/** Offers a text to the phone's other apps, without the letters that only direct its drawing. */
export async function shareText(text: string): Promise<void> {
  await Share.share({ message: text.replace(/[\u2066-\u2069]/g, '') });
}
