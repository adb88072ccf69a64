/*
 * Turns the server's answer to taking a coupon into a dialog on the calling screen. `couponResult`
 * maps the answer to what the dialog takes, `showResult` stores that and opens it, and the caller
 * must render `resultDialog` for anything to appear.
 */
import { useCallback, useState } from 'react';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import type { CouponReceiveResult } from '~/services/makerCouponApi';
import { CouponResultDialog } from './CouponResultDialog';

/** What the dialog says of an answer; nothing where a notice is enough. */
export function couponResult({ type, remain_count, level_name }: CouponReceiveResult) {
  // The type may come as a number or as digits in a string; both match after the conversion.
  switch (Number(type)) {
    case 0:
      // With 3 left this gives type 0 and '3'; with none left, type 1 and '0'.
      return { type: Number(remain_count) === 0 ? 1 : 0, value: String(remain_count) };
    case 1:
      return { type: 2, value: String(remain_count) };
    case 2:
      return { type: 3, value: level_name ?? '' };
  }
  return undefined;
}

/** The dialog about taking a coupon, for the screen that shows `resultDialog`. */
export function useCouponResult() {
  const screen = useScreen();
  const [result, setResult] = useState<ReturnType<typeof couponResult>>();
  const [isShown, setShown] = useState(false);
  const showResult = useCallback(
    (answer: CouponReceiveResult) => {
      const next = couponResult(answer);
      // The answer may arrive after the user has moved on, and then it opens nothing.
      if (!next || !screen.isOnTop()) return;
      setResult(next);
      setShown(true);
    },
    [screen],
  );
  const goUpdate = () => {
    setShown(false);
    // The dialog is told to hide first, and the screen is checked again because the user may leave
    // within the half second.
    setTimeout(() => {
      if (screen.isOnTop()) navigationService.goToRoute('UpgradeCenter', { level_name: '' });
    }, 500);
  };
  return {
    showResult,
    resultDialog: <CouponResultDialog {...result} show={isShown} modalHide={() => setShown(false)} goUpdate={goUpdate} />,
  };
}
