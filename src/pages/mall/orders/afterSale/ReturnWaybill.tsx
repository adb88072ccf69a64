/*
 * Collects the shipping company and waybill number of a return and sends them for the refund named
 * in the route. The company is picked on another screen, which answers through an app event, so
 * this screen has to stay mounted and listening meanwhile.
 */
import { useEffect, useState } from 'react';
import { WaybillForm } from '~/component/orders/WaybillForm';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import type { ExpressCompany } from '~/services/mallOrderTypes';
import { appEvents } from '~/utils/appEvents';
import { zyOrderStore } from '../zyOrderStore';

/** Says which parcel brings the goods back. */
export default function ReturnWaybill({ route }: ScreenProps<{ LogisticsChoose: { refund_id: number | string } }, 'LogisticsChoose'>) {
  const { isOnTop } = useScreen();
  const runOnce = useAsyncLock();
  const [company, setCompany] = useState<Pick<ExpressCompany, 'type' | 'title'>>();
  const [number, setNumber] = useState('');
  // What appEvents.on returns becomes the cleanup of the effect, which ties the listener to the
  // life of this screen.
  useEffect(() => appEvents.on('updateWuliuCompany', setCompany), []);

  const submit = async () => {
    // Checked before the number, so with both missing the user is asked for the company first.
    if (!company) return Toast.show('请选择物流公司');
    if (!number) return Toast.show('请填写物流单号');
    const request = { refund_id: route.params.refund_id, express_type: company.type, express_code: number };
    // The user may have left during the request; without the isOnTop test a late answer would pull
    // them away from another screen.
    if ((await zyOrderStore.submitRefundExpress(request)) && isOnTop()) navigationService.openScreen('MyZYOrderPage');
  };
  return (
    <WaybillForm
      title="售后服务"
      company={company?.title}
      companyHint="选择退货物流公司"
      onCompany={() => navigationService.goToRoute('ZYwuliuCompany')}
      number={number}
      onNumber={setNumber}
      onSubmit={() => runOnce(submit)}
    />
  );
}
