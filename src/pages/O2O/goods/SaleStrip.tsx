/*
 * Draws the strip that counts down a timed sale over a background picture. A lucky group-buy and a
 * hot sale take different countdown components, but both report to `sale.changed`, which sets the
 * state and loads the goods again. The new state and record then come back through the props, and
 * the strip draws itself anew.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { CountDownBar } from '~/component/goodsList/parts/CountDownBars';
import { Image } from '~/component/image/Image';
import type { OtoGoodsDetail } from '~/services/otoGoodsTypes';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { HotState, LuckyState } from './activityState';
import { SaleCountdown } from './SaleCountdown';
import type { TimedSale } from './TimedSale';

/**
 * Shared by the strip, its background and the bar: the styles pass it through `px2dp`, while the
 * bar receives it unconverted.
 */
const height = 110;

/** The countdown under the banner. What it reports moves the sale on. */
export const SaleStrip = observer(function SaleStrip({ goods, sale }: { goods: OtoGoodsDetail; sale: TimedSale }) {
  const { publish_start_at: beginTime, publish_end_at: endTime } = goods;
  const { state, changed } = sale;
  if (goods.lucky_info) {
    // Any other state has nothing to count down to. `changing` is among them, so the strip
    // vanishes once the countdown ends and returns when the reloaded record yields `running`.
    if (state !== LuckyState.before && state !== LuckyState.running) return null;
    return (
      <View style={styles.strip}>
        <Image source={Images.oto_count_down_bg} resizeMode="stretch" style={styles.ground} />
        <SaleCountdown
          key={`${beginTime}-${endTime}`}
          startTime={beginTime}
          endTime={endTime}
          actStatusChange={() => void changed(LuckyState.changing)}
        />
      </View>
    );
  }
  // Keyed by nothing that comes anew with each load: a new bar reports where the sale stands, and each report loads the goods.
  return (
    <View style={styles.strip}>
      <Image
        source={state === HotState.over ? Images.oto_count_down_end_bg : Images.oto_count_down_bg}
        resizeMode="stretch"
        style={styles.ground}
      />
      <CountDownBar
        key={Number(goods.stock) === 0 ? 'sold out' : 'on sale'}
        isD
        isHotDetail
        width={750}
        height={height}
        stock={goods.stock}
        data={{ beginTime, endTime, nowTime: goods.now }}
        fiveInterval={() => void changed(HotState.soon)}
        beginAct={() => void changed(HotState.running)}
        endInterval={() => void changed(HotState.over)}
      />
    </View>
  );
});

const styles = StyleSheet.create(
  px2dp({
    strip: { width: 750, height, alignItems: 'center', justifyContent: 'center' },
    ground: { position: 'absolute', top: 0, left: 0, width: 750, height },
  }),
);
