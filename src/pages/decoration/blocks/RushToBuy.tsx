/*
 * Loads the slots of a flash sale, picks one and shows its goods under a bar of all slots.
 * `loadSale` makes two requests in order, since the second needs the `hour_type` of the slot
 * chosen from the first. The component loads once on mounting; a tap on a slot leaves for the
 * flash-sale screen and does not change the goods here.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GoodItem } from '~/component/goodsList/GoodItem';
import { HeadContent } from '~/component/lists/HeadContent';
import { GoodItemType, noop, QdzPageName } from '~/config/constants';
import { navigationService } from '~/core/navigationService';
import { type FlashGoods, goodsApi } from '~/services/goodsApi';
import type { FlashSlot } from '~/services/goodsTypes';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/** The flash-sale screen puts so many slots before the server's. */
const slotsBefore = 5;

/** The latest slot that has started. */
export function activeSlot(slots: readonly FlashSlot[]) {
  // Status 2 marks a slot still to come, and the search relies on the slots being in order of
  // time. States 1, 1, 2, 2 give `next` 2 and so slot 1.
  const next = slots.findIndex(({ status }) => Number(status) === 2);
  // If no slot is to come, the last one is taken; if all are, the first. An empty list gives -1,
  // which `loadSale` turns into no sale.
  return next === -1 ? slots.length - 1 : Math.max(0, next - 1);
}

/**
 * Slots, index and goods are set together, so the marked slot and the goods shown always match.
 */
interface Sale {
  slots: FlashSlot[];
  active: number;
  goods: FlashGoods[];
}

async function loadSale(): Promise<Sale | undefined> {
  const slots = await goodsApi.getFlashSaleBarList();
  const active = activeSlot(slots);
  const slot = slots[active];
  // `slots[-1]` is undefined for an empty list; stopping here also saves the request for goods.
  if (!slot) return undefined;
  const { list } = await goodsApi.getFlashGoodsList({ min_id: 1, hour_type: slot.hour_type });
  return { slots, active, goods: list };
}

/** The flash sale of this hour. Without an answer its skeleton stays. */
export function RushToBuy() {
  const [sale, setSale] = useState<Sale>();
  useEffect(() => {
    let isOpen = true;
    // An answer that arrives after unmounting is dropped. A failed request ends in `noop`, which
    // leaves `sale` undefined and the skeleton in place.
    loadSale().then(answer => isOpen && setSale(answer), noop);
    return () => {
      isOpen = false;
    };
  }, []);

  if (!sale) return <Skeleton />;
  return (
    <HeadContent style={styles.block}>
      <View style={styles.bar}>
        {sale.slots.map(({ hour_type, time, status }, index) => {
          const isActive = index === sale.active;
          return (
            <Touchable
              key={hour_type}
              accessibilityRole="button"
              aria-selected={isActive}
              onPress={() => navigationService.goToRoute(QdzPageName.FlashSale, { tabId: index + slotsBefore })}
              containerStyle={[styles.slot, isActive && styles.activeSlot]}
            >
              <Text numberOfLines={1} style={[styles.time, isActive && styles.activeText]}>
                {time}
              </Text>
              <Text numberOfLines={1} style={[styles.status, isActive && styles.activeText]}>
                {Number(status) === 1 ? '已开抢' : '即将开抢'}
              </Text>
            </Touchable>
          );
        })}
      </View>
      {sale.goods.map(goods => (
        <GoodItem key={goods.uid} type={GoodItemType.FlashSale} data={goods} />
      ))}
    </HeadContent>
  );
}

/**
 * `grey` comes after `bar` in the style list, so it replaces the bar's tomato background.
 */
const Skeleton = () => (
  <View style={styles.block} testID="flash-sale-skeleton">
    <View style={[styles.bar, styles.grey]} />
    {[0, 1, 2].map(place => (
      <View key={place} style={[styles.placeholder, styles.grey]} />
    ))}
  </View>
);

const styles = StyleSheet.create(
  px2dp({
    block: { marginTop: 20 },
    bar: { height: 84, flexDirection: 'row', backgroundColor: colors.tomato },
    slot: { flex: 1, justifyContent: 'center', alignItems: 'center' },
    activeSlot: { backgroundColor: colors.elbg },
    time: { fontSize: 14, fontWeight: 'bold', color: '#fff' },
    status: { fontSize: 11, color: '#fff' },
    activeText: { color: colors.tomato },
    placeholder: { height: 240, marginTop: 20 },
    grey: { backgroundColor: colors.flasBtn },
  }),
);
