/*
 * Turns a wallet's balance, an order's price and the payment switches into what `PayMethodRows`
 * needs, and passes the choice back to the parent.
 */
import { PayMethodRows } from '~/component/payment/PayMethodRows';
import type { PayMethod, PaymentSwitch } from '~/component/payment/payMethods';
import { type Amount, money, roundMoney } from '~/utils/money';

interface PayMethodChooserProps {
  /** In the wallet. */
  balance: Amount;
  price: Amount;
  paymentSwitch?: PaymentSwitch;
  /** The chosen method. */
  show?: PayMethod;
  changeshow: (method: PayMethod) => void;
}

/**
 * Until the parent has switches to hand in, no method is offered.
 */
const allOff: PaymentSwitch = { balance: false, alipay: false, wechat: false };

export function PayMethodChooser({ balance, price, paymentSwitch = allOff, show, changeshow }: PayMethodChooserProps) {
  // Tested apart from the price: with a balance of 0 and a price of 0 the comparison alone would
  // hold, yet an empty wallet must not count as covering it.
  const isEmpty = money(balance).eq(0);
  return (
    <PayMethodRows
      offered={paymentSwitch}
      wallet={`钱包余额(可用${roundMoney(balance)}元)`}
      coversPrice={!isEmpty && money(balance).gte(money(price))}
      hasOffMark={isEmpty}
      chosen={show}
      onChoose={changeshow}
    />
  );
}
