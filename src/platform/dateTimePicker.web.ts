/*
 * Answers both picker calls with dialogs in the page, passed through one wrapper under the name
 * DateTimePicker.
 */
import { recorded } from './browser/modules/nativeLog';
import { showDateDialog, showTimeDialog } from './browser/systemUi/dateTimeDialogs';

const picker = recorded('DateTimePicker', {
  pickTime: showTimeDialog,
  pickDay: showDateDialog,
});

export const pickTime = (start: string): Promise<string | null> => picker.pickTime(start);
export const pickDay = (start: string): Promise<string | null> => picker.pickDay(start);
