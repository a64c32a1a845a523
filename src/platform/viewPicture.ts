import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** What the view shows, as a PNG in Base64. Give the view `collapsable={false}`. */
export function viewPicture(view: View): Promise<string> {
  return captureRef(view, { format: 'png', quality: 0.92, result: 'base64' });
}
