/*
 * Draws the lists of an export as a row of steps and marks each as done, current or pending by its
 * place relative to the card's stage. When the step before the current one is laid out, its
 * position is used to scroll the row there, without animation. The places come from the order of
 * lists, so that has to be the order of the stages.
 */
import { Fragment, useRef } from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type LayoutChangeEvent,
  type ScrollView,
} from 'react-native';
import { AppText } from '../../core/AppText';
import { useNavigationDirection } from '../../core/direction';
import { ownWords } from '../../core/ownWords';
import { Row } from '../../core/Row';
import { SidewaysScroll } from '../../core/SidewaysScroll';
import { colors, spacing, tint, typography } from '../../core/theme';
import type { PmList } from '../../gateway/endpoints/projectManagement';
import { Icon } from '../../platform/Icon';
import { PM_ACCENT } from '../look';

interface ExportStageStepperProps {
  lists: readonly PmList[];
  currentStageKey: string;
}

/** The stages of an export, with the one that its card is in. */
export function ExportStageStepper({ lists, currentStageKey }: ExportStageStepperProps) {
  const scroller = useRef<ScrollView>(null);
  const { isRtl } = useNavigationDirection();
  const { width: screenWidth, fontScale } = useWindowDimensions();
  if (lists.length === 0) return null;
  // This is -1 if no list has the stage: then all steps are pending and the row is not scrolled.
  const current = lists.findIndex(({ stageKey }) => stageKey === currentStageKey);
  // If the current step is the first, the row is scrolled to that step itself.
  const previous = Math.max(current - 1, 0);
  /** At the reading start, with the current step after it. */
  const showPrevious = ({ nativeEvent }: LayoutChangeEvent) => {
    const { x: left, width } = nativeEvent.layout;
    // From right to left the step's right edge counts instead. With a screen of 400, a padding of
    // 16 and a step at 500 that is 120 wide, x is 236, which puts the edge at 620 - 236 = 384, 16
    // from the screen's right. From left to right x would be 484.
    const x = isRtl
      ? left + width + spacing.screenPadding - screenWidth
      : left - spacing.screenPadding;
    // After the row itself has opened at its start.
    setTimeout(() => scroller.current?.scrollTo({ x, animated: false }));
  };
  return (
    <SidewaysScroll ref={scroller} style={styles.scroller} contentContainerStyle={styles.steps}>
      {lists.map(({ _id, title }, index) => {
        const state = index < current ? 'done' : index === current ? 'current' : 'pending';
        return (
          <Fragment key={_id}>
            {index > 0 ? <View style={styles.line} /> : null}
            <Row
              accessible
              aria-selected={state === 'current'}
              onLayout={current >= 0 && index === previous ? showPrevious : undefined}
              style={styles.step}
            >
              <View style={[styles.dot, dots[state]]}>
                {state === 'done' ? <Icon name="checkmark" size={12} color={colors.label} /> : null}
              </View>
              <AppText
                numberOfLines={2}
                style={[styles.title, titles[state], { maxWidth: TITLE_WIDTH * fontScale }]}
              >
                {ownWords(title)}
              </AppText>
            </Row>
          </Fragment>
        );
      })}
    </SidewaysScroll>
  );
}

/**
 * Multiplied by the font scale, so a scale of 1.5 allows 165 and larger letters do not wrap
 * sooner.
 */
const TITLE_WIDTH = 110;

/**
 * The negative margin takes the row out to the screen's edges, and the padding sets its steps back
 * in. showPrevious relies on both when it measures against the full screen width.
 */
const styles = StyleSheet.create({
  scroller: { flexGrow: 0, marginHorizontal: -spacing.screenPadding },
  steps: {
    flexGrow: 1,
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: spacing.screenPadding,
  },
  step: { gap: 6 },
  dot: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    borderWidth: 2,
  },
  title: typography.footnote,
  line: { width: 16, height: 2, backgroundColor: colors.border },
});

/**
 * Keyed by the names of the states, as titles is, so a new state needs an entry in both.
 */
const dots = StyleSheet.create({
  done: { backgroundColor: colors.systemGreen, borderColor: colors.systemGreen },
  current: { backgroundColor: tint(PM_ACCENT), borderColor: PM_ACCENT },
  pending: { borderColor: colors.tertiaryLabel },
});

const titles = StyleSheet.create({
  done: { color: colors.secondaryLabel },
  current: { fontWeight: '700', color: PM_ACCENT },
  pending: { color: colors.tertiaryLabel },
});
