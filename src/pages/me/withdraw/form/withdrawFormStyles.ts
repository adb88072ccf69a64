/*
 * Holds the styles that the withdrawal pages share, with the gradient of their dark button.
 * Lengths are written for a design 375 wide, and `px2dp` converts the whole table before the sheet
 * is created. Two entries are worked out beforehand: the `minHeight` of `cell` by `_px2dp`, and
 * the `fontSize` of `cellTitle` by `labelSize`. `sampleMark` lies outside the flow and hangs 6
 * below its sample, within the 12 that `sampleText` keeps free above itself. `noMark` hides by
 * opacity, so what it hides still takes up its room.
 */
import { StyleSheet } from 'react-native';
import { colors } from '~/theme/colors';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';

/**
 * `as const` keeps this a tuple of two colours instead of an array of any length. The gradient
 * fills the button from edge to edge, and `overflow: 'hidden'` in `bottomButton` clips it when a
 * style adds rounded corners.
 */
export const darkGradient = ['#686868', colors.title] as const;
/**
 * The text colour on that gradient, used by `bottomButtonText`.
 */
const onDark = '#FFE0C1';

/** Shared by all that stands between a balance and its withdrawal. */
export const withdrawFormStyles = StyleSheet.create(
  px2dp(
    {
      white: { backgroundColor: colors.elbg },
      user: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 15, paddingVertical: 14 },
      avatar: { width: 44, height: 44, borderRadius: 22 },
      nickname: { flex: 1, marginLeft: 12, fontSize: 15, fontWeight: 'bold' },
      group: { marginTop: 10, paddingHorizontal: 15, backgroundColor: colors.elbg },
      heading: { paddingTop: 14, paddingBottom: 4, fontSize: 15, fontWeight: 'bold' },
      chooser: { height: 56, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
      chooserText: { fontSize: 15 },
      arrow: { width: 16, height: 16 },
      divider: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginTop: 24, marginBottom: 14 },
      dividerLine: { width: 40, height: StyleSheet.hairlineWidth, backgroundColor: '#bbb' },
      dividerText: { marginHorizontal: 10, fontSize: 12, color: colors.content },
      cell: { minHeight: px2dp._px2dp(50, 375), flexDirection: 'row', alignItems: 'center' },
      cellLine: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.divider },
      cellTitle: { width: 120, fontSize: labelSize(15) },
      cellValue: { flex: 1, minWidth: 0, textAlign: 'right', fontSize: 15, color: colors.font },
      input: { height: '100%', padding: 0 },
      required: { color: 'red' },
      noMark: { opacity: 0 },
      idCard: { width: 157, height: 100 },
      photoTitle: { paddingTop: 20, fontSize: 15, textAlign: 'center' },
      slots: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 14, paddingHorizontal: 20 },
      samples: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 12 },
      sample: { width: 83, height: 57 },
      sampleMark: { position: 'absolute', bottom: -6, width: 15, height: 15 },
      sampleText: { marginTop: 12, fontSize: 12, color: colors.content, textAlign: 'center' },
      bottomButton: { height: 45, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
      bottomButtonText: { fontSize: 15, color: onDark },
      result: { alignItems: 'center', paddingTop: 60, paddingHorizontal: 30 },
      resultIcon: { width: 174, height: 156 },
      resultText: { marginTop: 24, fontSize: 16, lineHeight: 24, textAlign: 'center' },
      resultReason: { marginTop: 10, fontSize: 13, lineHeight: 20, textAlign: 'center', color: colors.content },
      resultButton: { width: 200, height: 40, marginTop: 44, borderRadius: 20 },
      tips: { paddingHorizontal: 15, paddingTop: 14, fontSize: 12, lineHeight: 18, color: colors.content },
      lastAlert: { marginBottom: 14 },
      alert: { fontSize: 12, lineHeight: 20, color: colors.content, textAlign: 'center' },
    },
    { uiWidthPx: 375 },
  ),
);
