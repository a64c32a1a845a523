/*
 * Names what takeFocus accepts: a host element or a text field.
 */
import type { HostInstance, TextInput } from 'react-native';

export type FocusTarget = HostInstance | TextInput;
