import { StyleSheet, type TextStyle } from 'react-native';

import { colors, spacing, typography } from '../../core/theme';
import { FACE_GUIDE_STYLE } from './guide';
import type { LiveLevel } from './gate';

const GUIDE_SIDE = '7.5%';
const GUIDE_LINE = 'rgba(255, 255, 255, 0.28)';
const OVAL = '50%';
const FILL = { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 } as const;

export const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000' },
  fill: { width: '100%', height: '100%' },
  centred: { alignItems: 'center', justifyContent: 'center', gap: spacing.md },
  centredText: { textAlign: 'center' },

  statusScreen: { flex: 1, backgroundColor: colors.background },
  statusContent: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.md,
    padding: spacing.lg,
  },
  statusTitle: { ...typography.title2, textAlign: 'center' },
  statusText: { ...typography.callout, color: colors.secondaryLabel, textAlign: 'center' },
  statusActions: { alignSelf: 'stretch', gap: spacing.sm, marginTop: spacing.xs },

  camera: { flex: 1, alignSelf: 'center' },
  guideLayer: { ...FILL, pointerEvents: 'none' },
  guide: {
    position: 'absolute',
    top: FACE_GUIDE_STYLE.padTopPercent,
    left: GUIDE_SIDE,
    width: FACE_GUIDE_STYLE.widthPercent,
    aspectRatio: FACE_GUIDE_STYLE.aspectRatio,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 4,
    borderRadius: OVAL,
    borderColor: 'rgba(255, 255, 255, 0.85)',
    backgroundColor: 'rgba(255, 255, 255, 0.04)',
  },
  guideBusy: { borderColor: colors.systemBlue, backgroundColor: 'rgba(69, 169, 255, 0.10)' },
  guideDanger: { borderColor: colors.systemRed, backgroundColor: 'rgba(255, 102, 112, 0.10)' },
  guideInner: {
    width: '80%',
    height: '80%',
    borderWidth: 2,
    borderRadius: OVAL,
    borderColor: GUIDE_LINE,
  },
  guideVertical: {
    position: 'absolute',
    width: 1,
    height: '72%',
    backgroundColor: GUIDE_LINE,
  },
  guideHorizontal: {
    position: 'absolute',
    width: '58%',
    height: 1,
    backgroundColor: GUIDE_LINE,
  },
  guideMarker: {
    position: 'absolute',
    width: 28,
    height: 3,
    borderRadius: 2,
    backgroundColor: 'rgba(255, 255, 255, 0.7)',
  },
  guideMarkerTop: { top: 14 },
  guideMarkerBottom: { bottom: 14 },
  corner: {
    position: 'absolute',
    width: 32,
    height: 32,
    borderColor: 'rgba(255, 255, 255, 0.85)',
  },
  cornerTopLeft: { top: '8%', left: GUIDE_SIDE, borderTopWidth: 5, borderLeftWidth: 5 },
  cornerTopRight: { top: '8%', right: GUIDE_SIDE, borderTopWidth: 5, borderRightWidth: 5 },
  cornerBottomLeft: { bottom: '18%', left: GUIDE_SIDE, borderBottomWidth: 5, borderLeftWidth: 5 },
  cornerBottomRight: {
    bottom: '18%',
    right: GUIDE_SIDE,
    borderBottomWidth: 5,
    borderRightWidth: 5,
  },
  guideHint: {
    position: 'absolute',
    paddingHorizontal: spacing.md,
    paddingVertical: 6,
    borderRadius: 16,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  hintBelowGuide: { top: '100%', marginTop: spacing.xs },
  hintOnGuide: { bottom: 0 },
  guideHintText: { ...typography.subhead, fontWeight: '600', color: '#fff', textAlign: 'center' },

  panel: {
    position: 'absolute',
    left: 12,
    right: 12,
    gap: 6,
    padding: 14,
    borderRadius: 20,
    backgroundColor: 'rgba(7, 17, 24, 0.92)',
  },
  panelCompact: { gap: 4, paddingVertical: 8 },
  panelHead: { alignItems: 'center', justifyContent: 'space-between', minHeight: 24 },
  panelTitle: { ...typography.headline },
  small: { ...typography.footnote, color: colors.secondaryLabel },
  status: { ...typography.footnote, fontWeight: '600' },
  shrink: { flexShrink: 1 },
  countdown: { alignItems: 'center', gap: spacing.sm },
  countdownDigits: { ...typography.largeTitle, fontSize: 32, lineHeight: 34 },
  buttons: { gap: 8, marginTop: 4 },
  buttonRow: { alignItems: 'stretch', gap: 8 },

  button: {
    flexGrow: 1,
    flexShrink: 1,
    minHeight: 46,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.sm,
    paddingVertical: 6,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: 'transparent',
    backgroundColor: colors.systemGreen,
  },
  buttonSecondary: { borderColor: 'rgba(255, 255, 255, 0.4)', backgroundColor: 'transparent' },
  buttonDanger: { backgroundColor: '#C93540' },
  buttonPressed: { opacity: 0.8 },
  buttonDisabled: { opacity: 0.55 },
  buttonText: { ...typography.subhead, fontWeight: '600', color: '#04140C', textAlign: 'center' },
  buttonTextLight: { color: '#fff' },

  progress: { gap: 4 },
  progressTrack: {
    alignItems: 'stretch',
    height: 6,
    overflow: 'hidden',
    borderRadius: 3,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  progressFill: { height: '100%', backgroundColor: colors.systemGreen },

  sentRegion: {
    position: 'absolute',
    left: 12,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: 'rgba(255, 255, 255, 0.7)',
    pointerEvents: 'none',
  },

  pickerOverlay: {
    ...FILL,
    justifyContent: 'center',
    padding: spacing.md,
    backgroundColor: 'rgba(0, 0, 0, 0.75)',
  },
  pickerCard: {
    gap: spacing.sm,
    padding: spacing.md,
    borderRadius: 20,
    backgroundColor: colors.card,
  },
  pickerScroll: { maxHeight: 450 },
  pickerGrid: { flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 10 },
  tile: {
    width: '48.5%',
    aspectRatio: 0.8,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 12,
    borderColor: colors.borderLight,
    backgroundColor: '#000',
  },
  tileSaved: { borderWidth: 3, borderColor: colors.systemGreen },
  tileStrip: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    padding: 4,
    backgroundColor: 'rgba(0, 0, 0, 0.65)',
  },
  tileLabel: { ...typography.footnote, fontWeight: '600', color: '#fff', textAlign: 'center' },
});

export const levelStyles: Record<LiveLevel, TextStyle> = {
  info: { color: colors.label },
  warn: { color: colors.systemOrange },
  error: { color: colors.systemRed },
  success: { color: colors.systemGreen },
};
