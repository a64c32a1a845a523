import { useEffect, type ComponentProps } from 'react';
import { AccessibilityInfo, StyleSheet, View, type ViewProps } from 'react-native';
import { AppText } from './AppText';

/**
 * The screen reader tells what comes to stand in it. That works only for a view that was there
 * before, so it is also drawn while empty, and then takes no room.
 */
export function LiveRegion({ style, children, ...rest }: ViewProps) {
  return (
    <View
      // Android leaves out views that draw nothing themselves.
      collapsable={false}
      accessibilityLiveRegion="polite"
      {...rest}
      style={[style, children ? null : styles.empty]}
    >
      {children}
    </View>
  );
}

/** What went wrong just now, if anything did: always drawn, so that it is read out. */
export function ProblemText({ children, ...text }: ComponentProps<typeof AppText>) {
  return (
    <LiveRegion>
      {children ? (
        <AppText accessibilityRole="alert" {...text}>
          {children}
        </AppText>
      ) : null}
    </LiveRegion>
  );
}

/** For what arrives as a whole: the role "alert" makes a browser read it out, but not Android. */
export function useReadOut(text: string | false | undefined): void {
  useEffect(() => {
    if (text) AccessibilityInfo.announceForAccessibility(text);
  }, [text]);
}

const styles = StyleSheet.create({ empty: { position: 'absolute' } });
