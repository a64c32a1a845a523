/*
 * Draws toasts in the page, by way of a wrapper named after the native module.
 */
import { recorded } from './browser/modules/nativeLog';
import { showSystemToast as draw } from './browser/systemUi/toast';

const toasts = recorded('ToastAndroid', { show: draw });

export const showSystemToast = (text: string): void => toasts.show(text);
