import type { ReactNode, Ref } from 'react';
import {
  KeyboardAvoidingView,
  ScrollView,
  StyleSheet,
  View,
  type ScrollViewProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { RevealProvider, useRevealing } from './revealing';
import { ScreenLead, type ScreenLeadProps } from './ScreenLead';
import { useLargeText } from './useLargeText';
import { colors, spacing } from './theme';

export const stickyScreenHeaderStyle: ViewStyle = {
  paddingHorizontal: spacing.screenPadding,
  backgroundColor: colors.background,
  borderBottomWidth: StyleSheet.hairlineWidth,
  borderBottomColor: colors.separator,
};

interface StickyHeaderProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The fixed strip above a list or another scrolling body. */
export function ScreenStickyHeader({ children, style }: StickyHeaderProps) {
  return <View style={[stickyScreenHeaderStyle, style]}>{children}</View>;
}

/** The same as the first thing in a list whose content has the usual space at its sides. */
export function ScrollingHeader({ style, ...header }: StickyHeaderProps) {
  return <ScreenStickyHeader {...header} style={[styles.toEdges, style]} />;
}

interface ScreenScrollLayoutProps extends Omit<
  ScrollViewProps,
  'style' | 'ref' | 'contentContainerStyle'
> {
  /** The space at its top is the header's. */
  contentContainerStyle?: StyleProp<Omit<ViewStyle, 'paddingTop'> & { paddingTop?: never }>;
  lead?: ScreenLeadProps;
  /** Stands in place of `lead`; false for no header at all. */
  header?: ReactNode;
  style?: StyleProp<ViewStyle>;
  scrollStyle?: StyleProp<ViewStyle>;
  keyboardAvoiding?: boolean;
  keyboardVerticalOffset?: number;
  scrollRef?: Ref<ScrollView>;
}

/** Its header stays above the content, and scrolls along where large texts leave no room for both. */
export function ScreenScrollLayout({
  lead,
  header = lead && <ScreenLead {...lead} />,
  children,
  style,
  scrollStyle,
  contentContainerStyle,
  keyboardAvoiding = false,
  keyboardVerticalOffset = 80,
  scrollRef,
  ...scrollProps
}: ScreenScrollLayoutProps) {
  const { scroller, reveal } = useRevealing(scrollRef);
  const isLarge = useLargeText();
  const top = header ? <ScreenStickyHeader>{header}</ScreenStickyHeader> : null;
  const content = (
    <>
      {isLarge ? null : top}
      <ScrollView
        ref={scroller}
        style={[styles.fill, scrollStyle]}
        contentContainerStyle={styles.content}
        showsVerticalScrollIndicator={false}
        {...scrollProps}
      >
        {isLarge ? top : null}
        <View style={underHeader(contentContainerStyle)}>
          <RevealProvider value={reveal}>{children}</RevealProvider>
        </View>
      </ScrollView>
    </>
  );
  const screenStyle = [styles.screen, style];
  return keyboardAvoiding ? (
    <KeyboardAvoidingView style={screenStyle} keyboardVerticalOffset={keyboardVerticalOffset}>
      {content}
    </KeyboardAvoidingView>
  ) : (
    <View style={screenStyle}>{content}</View>
  );
}

/** The space around the content of most screens, clear of the phone's lower bar. */
export function useContentPadding() {
  const { bottom } = useSafeAreaInsets();
  return { paddingHorizontal: spacing.screenPadding, paddingBottom: bottom + spacing.xl };
}

/** The lead row brings its own space, so the content starts directly below it. */
function underHeader(style: StyleProp<ViewStyle>): ViewStyle {
  const { padding, ...rest }: ViewStyle = StyleSheet.flatten(style) ?? {};
  if (padding == null) return { ...rest, paddingTop: 0 };
  return { paddingHorizontal: padding, paddingBottom: padding, ...rest, paddingTop: 0 };
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1 },
  toEdges: { marginHorizontal: -spacing.screenPadding },
  screen: { flex: 1, backgroundColor: colors.background },
});
