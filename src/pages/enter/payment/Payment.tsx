/*
 * Joins the payment made by `entryPayment` to the general cashier and gives it the look of the
 * entry pages. `Payment` fixes subject, package type and payment when it opens, and shows an empty
 * page if there is nothing to pay. Otherwise `EntryCashier` adds the wallet balance, and once paid
 * it leads on to the route named by the payment.
 */
import { useState } from 'react';
import { Cashier } from '~/component/payment/Cashier';
import { PayMethodRows } from '~/component/payment/PayMethodRows';
import { useBalance } from '~/component/payment/useBalance';
import { EmptyView } from '~/component/views/EmptyView';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { useScreen } from '~/core/useScreen';
import { enterModal } from '~/stores/enterModal';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { money, plainMoney } from '~/utils/money';
import { openOrderList } from '../entryOrders';
import { EnterOrderSummary } from './EnterOrderSummary';
import { EnterPayBar } from './EnterPayBar';
import { entryPayment } from './entryPayments';

const title = '确认订单';
const white = { backgroundColor: colors.elbg };

/** Takes the payment for the chosen entry package. */
export default function Payment() {
  const screen = useScreen();
  const [subject] = useState(enterModal.subjectType);
  const [entertype] = useState(enterModal.entertype);
  // Made once, because the payment remembers the ids of the orders it has placed. A new one on a
  // later render would have forgotten them, and the next press could place a second order.
  const [payment] = useState(() => entryPayment(subject));
  if (!payment) {
    return (
      <SafeAreaView>
        <Header title={title} containerStyle={white} />
        <EmptyView hitText="暂无入驻订单" />
      </SafeAreaView>
    );
  }
  return <EntryCashier subject={subject} entertype={entertype} payment={payment} screen={screen} />;
}

type EntryCashierProps = {
  subject: typeof enterModal.subjectType;
  entertype: number;
  payment: NonNullable<ReturnType<typeof entryPayment>>;
  screen: ReturnType<typeof useScreen>;
};

/**
 * A component of its own, so that `useBalance` runs only when there is a payment and no hook
 * follows an early return. `goods` and `next` are taken out here; what remains goes to the cashier
 * as props.
 */
function EntryCashier({ subject, entertype, payment: { goods, next, ...order }, screen }: EntryCashierProps) {
  const wallet = useBalance(order.balance);
  const { balance } = wallet;
  // An unknown balance counts as enough, so the wallet is not ruled out too early. For a price of
  // '1000.00' a balance of '2000' covers it and '500' does not; a balance of zero never does.
  const coversPrice = balance === undefined || (!money(balance).eq(0) && money(balance).gte(money(order.price)));
  return (
    <Cashier
      title={title}
      {...order}
      {...wallet}
      head={<EnterOrderSummary data={goods} subject={subject} />}
      renderMethods={({ offered, chosen, onChoose }) => (
        <PayMethodRows
          offered={offered}
          wallet={balance === undefined ? '钱包余额' : `钱包余额(可用${plainMoney(balance)}元)`}
          coversPrice={coversPrice}
          hasOffMark
          chosen={chosen}
          mark={subject === 'zy' ? Images.ziying_chosen : Images.oto_chosen}
          onChoose={onChoose}
        />
      )}
      renderBar={pay => <EnterPayBar money={order.price} subject={subject} submit={pay} />}
      ignoresBackKey
      successTime={1000}
      onPaid={() => {
        // Gives the store the subject and type with which this page was opened, before the next
        // page appears.
        enterModal.resume(subject, entertype);
        // The package is taken: the way back must not offer it again.
        screen.dropBelow('EnterOne');
        // Comes after the package page below has been dropped and takes the place of the cashier,
        // so the way back leads to neither.
        screen.replace(next);
      }}
      onLeave={() => screen.close()}
      onNoWeChat={() => openOrderList(subject)}
    />
  );
}
