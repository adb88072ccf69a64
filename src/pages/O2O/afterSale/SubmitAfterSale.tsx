/*
 * Confirms that a form was sent and offers two ways on: back out of the after-sale screens, or on
 * to the refund's record. Both first move the navigation and then call `tellOfRefund`, which the
 * forms leave to this screen while they are on top.
 */
import { ResultFrame } from '~/component/views/ResultFrame';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { useBackKey } from '~/feedback/useBackKey';
import { Images } from '~/theme/icons/images';
import { closeAfterSale, tellOfRefund } from './leaveAfterSale';
import type { RefundKeys } from './refundForm';

/** Which form was sent: at most one is true. */
export interface SentForm {
  isTobeUsed?: boolean;
  isToBeReceived?: boolean;
  isReceived?: boolean;
  isLogisticsWrite?: boolean;
}

const sent = '您的售后申请已提交，我们将尽快为您处理';

/**
 * Three of the flags share the short text; `isReceived` adds that the return address will follow.
 * Without a flag the text is empty.
 */
function textFor({ isTobeUsed, isToBeReceived, isReceived, isLogisticsWrite }: SentForm) {
  if (isTobeUsed || isToBeReceived || isLogisticsWrite) return `${sent}！`;
  return isReceived ? `${sent}，审核通过后将会告知您卖家退货地址！` : '';
}

type Params = RefundKeys & SentForm & { isWriteOff?: boolean };

/** Says that a request for a refund, or a return's waybill, was sent. */
export default function SubmitAfterSale({ route }: ScreenProps<{ SubmitAfterSale: Params }, 'SubmitAfterSale'>) {
  const screen = useScreen();
  const leave = () => {
    closeAfterSale(screen);
    tellOfRefund();
  };
  // Makes the back key do the same as the header's back button. True marks the press as handled,
  // so the default step back doesn't follow.
  useBackKey(() => {
    leave();
    return true;
  });
  const openRecord = () => {
    // Replacing takes this notice out of the way back. The parameters go along whole, so the
    // record gets the ids as well as the form's flag.
    screen.replace('RefundsReimburse', route.params);
    tellOfRefund();
  };
  return (
    <ResultFrame
      title="售后服务"
      text={textFor(route.params)}
      picture={Images.o2o_submit_after_sale}
      pictureSize={240}
      onBack={leave}
      buttons={[['我知道了', openRecord]]}
    />
  );
}
