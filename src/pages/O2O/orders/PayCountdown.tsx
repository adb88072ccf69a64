import { PayCountdownBar } from '~/component/orders/PayCountdownBar';
import type { OtoOrder } from '~/services/otoOrderTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { localOrdersChanged, projectsChanged } from '~/utils/appEvents';

const red = ['#FF8A5C', colors.theme] as const;

function reloadAll() {
  localOrdersChanged();
  projectsChanged();
}

/**
 * How long an unpaid order can still be paid. It begins anew for another end alone: keyed by the server's time it would
 * ask again every second for an order that is over, but that the server still calls unpaid.
 */
export const PayCountdown = ({ payable_time, now }: Pick<OtoOrder, 'payable_time' | 'now'>) => (
  <PayCountdownBar
    key={payable_time}
    remain_time={payable_time - (now || Math.round(Date.now() / 1000))}
    onEnd={reloadAll}
    gradient={red}
    picture={Images.oto_order_payimg}
    dropsHours
  />
);
