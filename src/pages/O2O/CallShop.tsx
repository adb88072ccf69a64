/*
 * Wraps its children in a button that phones a shop. `contactOf` splits the record's contact into
 * a list, `phones`, and a single `number`; a list that isn't empty wins and opens the sheet. A
 * single number is either called at once or first confirmed in a system alert.
 */
import { type ReactNode, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { type ActionSheetRef, KitActionSheetModal } from '~/component/modals/ActionSheet';
import { systemAlert } from '~/feedback/overlay/systemAlert';
import { Toast } from '~/feedback/Toast';
import { hostApp } from '~/host/app';
import { kitPhoneHelper } from '~/native/kitPhoneHelper';
import type { Amount } from '~/services/userCenterTypes';
import { Touchable } from '~/theme/Touchable';
import { contactOf } from './shop/shopRecord';

/**
 * Does nothing, without a message, on a device that can't open `tel:` addresses. Failures are left
 * to the caller, which shows them as a toast.
 */
async function dial(number: string) {
  const address = `tel:${number}`;
  if (await hostApp.canOpenURL(address)) await hostApp.openURL(address);
}

interface CallShopProps {
  /** The record's `contact_mobile`. */
  contact: Amount;
  /** Dials a single number at once; nothing happens without one. */
  direct?: boolean;
  label?: string;
  containerStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Whatever it holds calls the shop when tapped. Several numbers are offered to choose from. */
export function CallShop({ contact, direct, label, containerStyle, children }: CallShopProps) {
  const sheet = useRef<ActionSheetRef>(null);
  const { phones, number } = contactOf(contact);
  const call = () => {
    if (phones.length > 0) sheet.current?.showModal();
    else if (direct) void (number && kitPhoneHelper.call(number));
    else if (!number) Toast.show('手机号不存在');
    else systemAlert('', number, [{ text: '取消' }, { text: '呼叫', onPress: () => void dial(number).catch(Toast.errorHandle) }]);
  };
  return (
    <>
      <Touchable accessibilityRole="button" accessibilityLabel={label} onPress={call} containerStyle={containerStyle}>
        {children}
      </Touchable>
      <KitActionSheetModal
        ref={sheet}
        items={phones.map((title, id) => ({ title, id }))}
        actionsheetItemClick={id => {
          sheet.current?.cancelModal();
          // A row's id is its index in `phones`, so id 1 calls the second number.
          void kitPhoneHelper.call(phones[Number(id)] ?? '');
        }}
      />
    </>
  );
}
