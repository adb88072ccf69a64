/*
 * Checks both halves of `px2dp`: the numbers it computes at run time and the mistakes its types
 * refuse.
 */
import { Diment } from '~/host/metrics';
import { dp, px2dp } from './px2dp';

/**
 * With a window 750 wide this is 2, so a width of 10 becomes 20.
 */
const k = Diment.size.width / 375;

test('Sizes scale from the design width; texts, line heights and marked numbers keep theirs', () => {
  const sheet = px2dp(
    {
      box: { width: 10, margin: px2dp._not(3), height: '50%', borderLeftWidth: 2, borderWidth: 2, gap: dp(4), minWidth: 0 },
      text: { fontSize: 14, lineHeight: 20, minHeight: 30 },
    },
    { uiWidthPx: 375, props: ['minHeight'] },
  );
  // `borderLeftWidth` is among the scaled keys and `borderWidth` isn't; `minHeight` scales only in
  // this call, through `props`.
  expect(sheet).toEqual({
    box: { width: 10 * k, margin: 3, height: '50%', borderLeftWidth: 2 * k, borderWidth: 2, gap: 4, minWidth: 0 },
    text: { fontSize: 14, lineHeight: 20, minHeight: 30 * k },
  });
});

// The type check does the work here: an expected error that no longer occurs is itself an error.
test('Lengths that would stay unscaled, and marks that would stay texts, fail the type check', () => {
  // @ts-expect-error: a bare number
  px2dp({ box: { gap: 10 } });
  // @ts-expect-error: a bare number
  px2dp({ box: { maxWidth: 10, width: 5 } });
  // @ts-expect-error: a phone can't use "10_no2px2dp" here
  px2dp({ box: { minHeight: px2dp._not(10) } });
  // @ts-expect-error: nor here
  px2dp({ text: { fontSize: px2dp._not(10) } });
});
