import { useImperativeHandle, useRef, type Ref } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { useNavigationDirection } from './direction';

interface SidewaysScrollProps extends Omit<ScrollViewProps, 'horizontal' | 'ref'> {
  ref?: Ref<ScrollView>;
}

/** What stands side by side from the reading start, and is scrolled where it doesn't fit. */
export function SidewaysScroll({ ref, contentContainerStyle, ...rest }: SidewaysScrollProps) {
  const { isRtl, rowDirection } = useNavigationDirection();
  const scroller = useRef<ScrollView>(null);
  const opened = useRef(false);
  useImperativeHandle(ref, () => scroller.current!, []);
  return (
    <ScrollView
      {...rest}
      ref={scroller}
      horizontal
      showsHorizontalScrollIndicator={false}
      // A mirrored row begins at its right end, but opens at the left one.
      onContentSizeChange={() => {
        if (isRtl && !opened.current) scroller.current?.scrollToEnd({ animated: false });
        opened.current = true;
      }}
      contentContainerStyle={[contentContainerStyle, { flexDirection: rowDirection }]}
    />
  );
}
