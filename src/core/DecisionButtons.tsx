/*
 * Offers the reject and approve buttons, and counts finished decisions across the whole app. The
 * count lives in this module and not in a component, so the end of one decision gives a new
 * `version` to the `Fresh` of every mounted pair, not just the one that was pressed.
 */
import { useLayoutEffect, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from './Button';
import { Fresh } from './Fresh';
import { useTranslation } from './i18n';
import { Row } from './Row';
import { colors, spacing } from './theme';

interface DecisionButtonsProps {
  onApprove: () => void;
  onReject: () => void;
  approveLabel?: string;
  /** This decision is being sent. */
  busy?: boolean;
  /** Another one is. */
  disabled?: boolean;
}

let decisions = 0;
const listeners = new Set<() => void>();

/**
 * Returns the unsubscribing function that `useSyncExternalStore` expects; `void` drops the boolean
 * that `delete` gives.
 */
function onDecision(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/**
 * The count has to rise before the listeners are told, as they compare it with the one they last
 * read.
 */
function noteDecision() {
  decisions += 1;
  listeners.forEach((tell) => tell());
}

/** Approve and reject, for a request that waits for the user. */
export function DecisionButtons({
  onApprove,
  onReject,
  approveLabel,
  busy,
  disabled,
}: DecisionButtonsProps) {
  const { t } = useTranslation();
  // The effect below hands `noteDecision` over as its cleanup, so it runs when this turns false or
  // the buttons unmount while it is true, not when a decision starts. A change straight from
  // `busy` to `disabled` counts nothing.
  const isDeciding = Boolean(busy || disabled);
  // Once it is over, the next request comes up under the finger.
  useLayoutEffect(() => (isDeciding ? noteDecision : undefined), [isDeciding]);
  const version = useSyncExternalStore(onDecision, () => decisions);
  return (
    <Fresh version={version}>
      <Row style={styles.row}>
        <View style={styles.button}>
          <Button
            kind="tinted"
            accent={colors.systemRed}
            label={t('common.reject')}
            disabled={disabled || busy}
            onPress={onReject}
          />
        </View>
        <View style={approveLabel ? styles.wide : styles.button}>
          <Button
            label={approveLabel ?? t('common.approve')}
            busy={busy}
            disabled={disabled}
            onPress={onApprove}
          />
        </View>
      </Row>
    </Fresh>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'stretch', gap: spacing.sm },
  button: { flex: 1 },
  wide: { flex: 2 },
});
