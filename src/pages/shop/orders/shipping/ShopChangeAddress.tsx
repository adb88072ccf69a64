/*
 * Edits a copy of the receiver that comes with the route and sends it as the order's new address.
 * The rows and the area sheet write into one form state; saving checks that state as a whole,
 * splits the area code into its ids and closes the screen once the server has accepted. The
 * request goes through `changeOrder`, which ties it to the reload of the screens that show orders.
 */
import { useState } from 'react';
import { AreaSheet } from '~/component/area/AreaSheet';
import { FormPage } from '~/component/forms/FormPage';
import { FormSection } from '~/component/forms/FormSection';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAnswer } from '~/feedback/useAnswer';
import { isMobile } from '~/utils/isMobile';
import { changeOrder } from '../ordersChanged';
import type { ShopOrderRouteParams } from '../routes';
import { shopOrderService } from '../shopOrderService';
import { areaOf, receiverFault } from './receiverForm';
import { ShopReceiverInputRow } from './ShopReceiverInputRow';

/** Corrects where an order goes, before it is shipped. */
export default function ShopChangeAddress({ route }: ScreenProps<ShopOrderRouteParams, 'ShopChangeAddress'>) {
  // Opened without params, the page still draws, with an empty form and order id '0'.
  const { receiver_address, orderId = '0' } = route.params ?? {};
  const screen = useScreen();
  const answer = useAnswer();
  // The initializer runs on the first draw only, so later params don't overwrite what was typed.
  // The phone becomes a string because the input and the checks work on text.
  const [form, setForm] = useState(() => ({
    name: receiver_address?.name ?? '',
    phone: String(receiver_address?.phone ?? ''),
    addressInfo: receiver_address?.detail_address ?? '',
    ...areaOf(receiver_address),
  }));
  // Only steers the hint under the phone row: set on leaving the row, cleared on entering it.
  // Saving doesn't read it but checks the form anew.
  const [phoneError, setPhoneError] = useState(false);
  const [isAreaOpen, setAreaOpen] = useState(false);
  const { name, phone, address, addressCode, addressInfo } = form;
  // Merges into the latest state, so two changes before a redraw don't undo each other.
  const change = (fields: Partial<typeof form>) => setForm(before => ({ ...before, ...fields }));

  const save = () => {
    const fault = receiverFault(form);
    if (fault) return Toast.show(fault);
    // The sheet's commit joins the values of its levels with '-', province first, and this takes
    // them apart in the same order: '1-2-3' gives 1, 2 and 3. Fewer levels leave the remaining ids
    // empty strings.
    const [province_id = '', city_id = '', district_id = ''] = addressCode.split('-');
    const area = { province_id, city_id, district_id };
    // A rejected request skips the closing, so the form stays open with its entries.
    void answer(async () => {
      await changeOrder(shopOrderService.changeAddress({ order_id: orderId, name, phone, ...area, detail_address: addressInfo }));
      screen.close();
    });
  };
  return (
    <FormPage title="修改地址" button={{ text: '确认修改', onPress: save }}>
      <FormSection>
        <ShopReceiverInputRow placeholder="收货人姓名" value={name} onChangeText={text => change({ name: text })} />
        <ShopReceiverInputRow
          placeholder="收货人电话"
          keyboardType="numeric"
          value={phone}
          onChangeText={text => change({ phone: text })}
          onFocus={() => setPhoneError(false)}
          onBlur={() => setPhoneError(!isMobile(phone))}
          error={phoneError ? '请填写正确的手机号码' : undefined}
        />
        <ShopReceiverInputRow placeholder="所在地区" value={address} onPress={() => setAreaOpen(true)} />
        <ShopReceiverInputRow
          multiline
          isShowLine={false}
          placeholder="详细地址"
          value={addressInfo}
          onChangeText={text => change({ addressInfo: text })}
        />
      </FormSection>
      <AreaSheet
        visible={isAreaOpen}
        setModalVisible={setAreaOpen}
        value={address}
        addressCode={addressCode}
        commitFun={levels =>
          change({ address: levels.map(({ label }) => label).join('-'), addressCode: levels.map(({ value }) => value).join('-') })
        }
      />
    </FormPage>
  );
}
