/*
 * Shows the way of one order's parcel: a head card with its state and carrier, then the delivery
 * address and the steps. The order's id comes with the route, the request writes into
 * zyOrderStore, and the observer draws from there. The store's parcel is shared and not tied to
 * the id, so it is drawn only once this screen's own request is ready.
 */
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { KitLogisticsStepRow } from '~/component/KitLogisticsStepRow';
import { ParcelCard, parcelStates } from '~/component/orders/ParcelCard';
import { Card } from '~/component/views/Card';
import { EmptyView } from '~/component/views/EmptyView';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { LoadingView } from '~/feedback/LoadingView';
import { useAnswered } from '~/feedback/useAnswered';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { datefmt, parserDateString } from '~/utils/format';
import { zyOrderStore } from '../zyOrderStore';

/** Where an order's parcel is. */
export default observer(function ParcelTrack({ route }: ScreenProps<{ LogisticsList: { id: number | string } }, 'LogisticsList'>) {
  const { id } = route.params;
  // useCallback keeps the loader the same function until the id changes. The returned load also
  // serves the retry after a network failure.
  const { state: loaded, load } = useAnswered(useCallback(() => zyOrderStore.getOrderExpress({ order_id: id }), [id]));

  // Read during render, so that the observer follows the store. The defaults cover an answer that
  // lacks these fields.
  const { deliverystatus, goodsLogo, expName = '', number = '', list = [], updateTime, addressInfo, issign } = zyOrderStore.OrderExpress;
  // The state may arrive as text, hence Number. An unknown or missing one finds no entry and
  // leaves this undefined.
  const state = parcelStates[Number(deliverystatus)];
  const isSigned = Boolean(issign);
  // The card needs both the picture and a known state. Without it the steps can still be shown,
  // and the empty view appears only when there are no steps either.
  const hasHead = Boolean(goodsLogo && state);
  return (
    <SafeAreaView>
      <Header title="物流详情" containerStyle={styles.header} />
      {loaded === 'ready' ? (
        <ScrollView contentContainerStyle={styles.page}>
          {hasHead && <ParcelCard logo={goodsLogo} state={state} company={expName} number={number} />}
          {!hasHead && list.length === 0 && <EmptyView hitText="暂无物流信息" style={styles.none} />}
          {list.length > 0 && (
            <Card>
              {addressInfo ? (
                <KitLogisticsStepRow
                  index={1}
                  lineHeight={66}
                  highlighted={isSigned}
                  marker={isSigned ? Images.shou1 : Images.shou}
                  contentext={`收货地址：${addressInfo}`}
                />
              ) : null}
              {list.map(({ time, status }, index) => {
                // The step told at updateTime is the current one, and steps with that same time
                // are all highlighted. Once the parcel is signed for, no step is, and the
                // highlight goes to the address row instead.
                const isCurrent = !isSigned && time === updateTime;
                const seconds = parserDateString(time);
                // A time that cannot be read parses to NaN. Hour and day are then left out, while
                // the step's text still shows.
                const when = (pattern: string) => (Number.isNaN(seconds) ? undefined : datefmt(seconds, pattern));
                return (
                  <KitLogisticsStepRow
                    // biome-ignore lint/suspicious/noArrayIndexKey: two steps can be told alike
                    key={index}
                    index={index + 1}
                    lineHeight={66}
                    highlighted={isCurrent}
                    marker={isCurrent ? Images.back_tkxq : undefined}
                    hours={when('hh:mm')}
                    days={when('MM月dd日')}
                    contentext={status}
                  />
                );
              })}
            </Card>
          )}
        </ScrollView>
      ) : loaded === 'failed' ? (
        <NetError doRefresh={load} />
      ) : (
        <LoadingView.Default />
      )}
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({
  ...px2dp({
    page: { paddingBottom: 40 },
    none: { paddingVertical: 100 },
  }),
  header: { backgroundColor: colors.elbg },
});
