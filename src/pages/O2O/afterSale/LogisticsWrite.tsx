/*
 * Collects the courier and waybill number of a returned parcel and sends them for one refund. The
 * courier comes back from the `SystemExpress` screen through a callback, and the number is
 * filtered by `clean`. After sending, the way leads to the `SubmitAfterSale` notice.
 */
import { useRef, useState } from 'react';
import { WaybillForm } from '~/component/orders/WaybillForm';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAnswer } from '~/feedback/useAnswer';
import { tellOfFailure } from '~/http/tellOfChange';
import { type ExpressCompany, o2oRefundService } from '~/services/o2oRefundService';
import { tellOfRefund } from './leaveAfterSale';
import type { RefundKeys } from './refundForm';

/**
 * Matches whatever is not a letter, digit, underscore, dot or slash. The `g` flag makes `replace`
 * remove every match and not just the first.
 */
const otherSigns = /[^\w./]/g;

/** Says which parcel brings the goods back. */
export default function LogisticsWrite({
  route,
}: ScreenProps<{ LogisticsWrite: RefundKeys & { refund_id: number | string } }, 'LogisticsWrite'>) {
  // `refund_id` goes to the server only; the remaining keys are what the notice needs to open the
  // record later.
  const { refund_id, ...keys } = route.params;
  const screen = useScreen();
  const answer = useAnswer();
  const [company, setCompany] = useState<ExpressCompany>();
  const [number, setNumber] = useState('');
  // A ref changes at once and without a new render, so the next `submit` sees it.
  const isSent = useRef(false);

  // "SF 12-3" becomes "SF123" and brings up the message; text that needs no change passes
  // silently.
  const clean = (text: string) => {
    const kept = text.replace(otherSigns, '');
    if (kept !== text) Toast.show('请输入正确的物流单号');
    return kept;
  };
  const submit = () => {
    // The user may have come back to it from the refund.
    if (isSent.current) return;
    if (!company) return Toast.show('请选择退货物流公司');
    if (!number) return Toast.show('请填写退货物流单号');
    const send = async () => {
      await tellOfFailure(o2oRefundService.o2oSaveExpress({ refund_id, express_id: company.id, express_no: number }), tellOfRefund);
      isSent.current = true;
      // While this form is on top, telling is left to the notice, which does so on its own ways
      // out. If the user has already left, it must happen here.
      if (!screen.isOnTop()) tellOfRefund();
    };
    void answer(send, () => navigationService.goToRoute('SubmitAfterSale', { isLogisticsWrite: true, ...keys }));
  };
  return (
    <WaybillForm
      title="退款详情"
      company={company?.title}
      companyHint="请选择退货物流公司"
      onCompany={() => navigationService.goToRoute('SystemExpress', { selectCoupon: setCompany })}
      number={number}
      onNumber={setNumber}
      clean={clean}
      maxLength={20}
      onSubmit={submit}
    />
  );
}
