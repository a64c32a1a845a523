import { Share } from 'react-native';

/** Offers a text to the phone's other apps. */
export async function shareText(text: string): Promise<void> {
  await Share.share({ message: text });
}
