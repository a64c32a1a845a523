/*
 * Collects finger strokes on a white pad and draws them as SVG paths. Touch handlers write to refs
 * first and then copy to state: start opens a stroke, move extends it, and end adds it to the
 * finished ones if isDrawn accepts it. The parent hears through onDrawn when ink is added or
 * cleared, and empties the pad through the handle.
 */
import { memo, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View, type GestureResponderEvent, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useTranslation } from '../core/i18n';
import { colors } from '../core/theme';
import { isDrawn, strokePath, type Point, type Stroke } from './strokes';

export interface SignaturePadHandle {
  clear: () => void;
}

interface SignaturePadProps {
  ref?: Ref<SignaturePadHandle>;
  height?: number;
  /**
   * Called with true after each accepted stroke and with false on clear, not while a stroke is
   * still being drawn.
   */
  onDrawn: (isDrawn: boolean) => void;
}

export function SignaturePad({ ref, height = 200, onDrawn }: SignaturePadProps) {
  const { t } = useTranslation();
  const [strokes, setStrokes] = useState<readonly Stroke[]>([]);
  const [newest, setNewest] = useState<Stroke>([]);
  // Touches come faster than the pad is drawn, so they are collected beside the state.
  const finished = useRef<readonly Stroke[]>([]);
  // Grows in place during a stroke. At the end the array itself moves to the finished strokes and
  // a new one takes its place, so a finished stroke never changes again.
  const current = useRef<Point[]>([]);
  // The touch that began the stroke; others are ignored until the next start.
  const finger = useRef<string>(undefined);

  // Refs and state are emptied together; were the refs left alone, the next finished stroke would
  // bring the old ones back.
  useImperativeHandle(ref, () => ({
    clear: () => {
      finished.current = [];
      current.current = [];
      setStrokes([]);
      setNewest([]);
      onDrawn(false);
    },
  }));

  const start = ({ nativeEvent }: GestureResponderEvent) => {
    finger.current = nativeEvent.identifier;
    current.current = [{ x: nativeEvent.locationX, y: nativeEvent.locationY }];
  };
  const move = ({ nativeEvent }: GestureResponderEvent) => {
    // The ball of the thumb often rests on the pad as well.
    const touch = nativeEvent.changedTouches.find(
      ({ identifier }) => identifier === finger.current,
    );
    // The event carries only touches that changed, so the drawing finger may be missing when
    // another one moved.
    if (!touch) return;
    current.current.push({ x: touch.locationX, y: touch.locationY });
    // A copy, because React would take the same array for unchanged and not draw the new point.
    setNewest([...current.current]);
  };
  const end = () => {
    // A stroke that isDrawn rejects is dropped without a report, so an earlier true still holds.
    if (isDrawn(current.current)) {
      finished.current = [...finished.current, current.current];
      setStrokes(finished.current);
      onDrawn(true);
    }
    current.current = [];
    setNewest([]);
  };

  // Refusing termination keeps the surrounding scroll view from taking over the touch. The drawing
  // ignores touches, so locationX and locationY are measured from the pad and not from a path. A
  // stroke cut off by the system ends like a released one and is kept.
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={t('settings.signatureDrawLead')}
      style={[styles.pad, { height }]}
      onStartShouldSetResponder={() => true}
      onMoveShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={start}
      onResponderMove={move}
      onResponderRelease={end}
      onResponderTerminate={end}
    >
      <View pointerEvents="none" style={StyleSheet.absoluteFill}>
        <Svg width="100%" height="100%">
          {[...strokes, newest].filter(isDrawn).map((stroke, index) => (
            <Ink key={index} stroke={stroke} />
          ))}
        </Svg>
      </View>
    </View>
  );
}

/**
 * Finished strokes keep their arrays, so with memo a move recomputes only the newest path. The
 * index works as a key because strokes are only added at the end or all cleared.
 */
const Ink = memo(function Ink({ stroke }: { stroke: Stroke }) {
  return (
    <Path
      d={strokePath(stroke)}
      stroke="#000000"
      strokeWidth={3}
      fill="none"
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  );
});

/** Keeps a browser from scrolling or selecting texts while the finger draws. */
const drawnOn = { touchAction: 'none', userSelect: 'none' } as ViewStyle;

const styles = StyleSheet.create({
  pad: {
    ...drawnOn,
    width: '100%',
    borderRadius: 16,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: '#fff',
    overflow: 'hidden',
  },
});
