/*
 * Words the wallet's row from the balance and the price, then leaves the drawing of all rows to
 * `PayMethodRows`.
 */
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { type Amount, money, plainMoney } from '~/utils/money';
import { PayMethodRows } from './PayMethodRows';
import type { PayMethod, PaymentSwitch } from './payMethods';

interface PayMethodListProps {
  /** Nothing while it is on its way. */
  balance?: Amount;
  price: Amount;
  /** The rows shown. */
  payType: PaymentSwitch;
  show?: PayMethod;
  changeshow: (method: PayMethod) => void;
}

export function PayMethodList({ balance, price, payType, show, changeshow }: PayMethodListProps) {
  // A balance still on its way counts as enough, so the wallet can be chosen meanwhile. Equal
  // amounts cover too: 80.00 pays a price of 80.00, 79.99 doesn't.
  const coversPrice = balance === undefined || money(balance).gte(money(price));
  const wallet = (
    <Text>
      {'钱包 \u2003'}
      {balance !== undefined && (
        <Text style={{ color: colors.theme }}>{`${coversPrice ? '余额' : '余额不足，余额'}${plainMoney(balance)}`}</Text>
      )}
    </Text>
  );
  return <PayMethodRows offered={payType} wallet={wallet} coversPrice={coversPrice} hasOffMark chosen={show} onChoose={changeshow} />;
}
