import type { ReactNode, Ref, RefObject } from 'react';
import {
  createContext,
  useContext,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
} from 'react';
import type { TextInputProps } from 'react-native';
import { Keyboard, StyleSheet, TextInput } from 'react-native';
import { useNavigationDirection } from './direction';
import { colors, typography } from './theme';

interface ChainEntry {
  input: RefObject<TextInput | null>;
  disabled: boolean;
  skip: boolean;
}

interface FocusChain {
  /** Adds the entry at the end and returns the action that removes it. */
  register: (entry: ChainEntry) => () => void;
  /** Moves the focus to the field after the entry's, or closes the keyboard after the last. */
  focusNext: (entry: ChainEntry) => void;
}

const FormFocusContext = createContext<FocusChain | null>(null);

function createFocusChain(): FocusChain {
  const entries: ChainEntry[] = [];
  return {
    register(entry) {
      entries.push(entry);
      return () => {
        const index = entries.indexOf(entry);
        if (index >= 0) entries.splice(index, 1);
      };
    },
    focusNext(entry) {
      const open = entries.filter((one) => one.input.current && !one.disabled && !one.skip);
      const index = open.indexOf(entry);
      const next = index >= 0 ? open[index + 1] : undefined;
      if (next) next.input.current?.focus();
      else Keyboard.dismiss();
    },
  };
}

/** Lets the return key walk through the single-line fields of one form. */
export function FormFocusProvider({ children }: { children?: ReactNode }) {
  const chain = useMemo(createFocusChain, []);
  return <FormFocusContext.Provider value={chain}>{children}</FormFocusContext.Provider>;
}

/** `submitBehavior` takes the place of the older `blurOnSubmit`. */
export interface FocusableTextInputProps extends Omit<TextInputProps, 'blurOnSubmit'> {
  skipFocusChain?: boolean;
  ref?: Ref<TextInput>;
}

export function FocusableTextInput({
  skipFocusChain = false,
  editable = true,
  multiline = false,
  onSubmitEditing,
  style,
  ref,
  ...rest
}: FocusableTextInputProps) {
  const chain = useContext(FormFocusContext);
  const { isRtl, textAlign } = useNavigationDirection();
  const input = useRef<TextInput>(null);
  const skip = multiline || skipFocusChain;
  const entry = useRef<ChainEntry>({ input, disabled: !editable, skip });
  const joined = chain !== null && !skip;

  useImperativeHandle(ref, () => input.current!, []);
  useLayoutEffect(() => {
    entry.current.disabled = !editable;
    entry.current.skip = skip;
  });
  useEffect(
    () => (chain && !multiline && !skipFocusChain ? chain.register(entry.current) : undefined),
    [chain, multiline, skipFocusChain],
  );

  return (
    <TextInput
      placeholderTextColor={colors.tertiaryLabel}
      returnKeyType={joined ? 'next' : multiline ? 'default' : 'done'}
      submitBehavior={joined ? 'submit' : multiline ? 'newline' : 'blurAndSubmit'}
      {...rest}
      ref={input}
      editable={editable}
      multiline={multiline}
      style={[styles.input, { textAlign }, isRtl && rest.value === '' && styles.emptyRtl, style]}
      onSubmitEditing={(event) => {
        onSubmitEditing?.(event);
        if (joined) chain.focusNext(entry.current);
      }}
    />
  );
}

const styles = StyleSheet.create({
  // A field centres its one line itself.
  input: { ...typography.body, lineHeight: undefined, color: colors.label },
  // A browser would put the "…" of a Persian placeholder before it; what is typed decides for itself.
  emptyRtl: { writingDirection: 'rtl' },
});
