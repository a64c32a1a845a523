import type { VelmOrientation } from '../../nativeModuleTypes';
import { keepValue } from './nativeLog';

/** The phone's frame changes its shape; turned by styles, drags would report turned movements. */
function turn(landscape: boolean) {
  document.getElementById('desk')?.classList.toggle('landscape', landscape);
  keepValue('orientation', landscape ? 'landscape' : 'portrait');
}

export const orientation: VelmOrientation = {
  lockLandscape: () => turn(true),
  lockPortrait: () => turn(false),
};
