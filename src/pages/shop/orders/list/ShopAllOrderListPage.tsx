/*
 * Lists goods orders under two filters, kind and state, each with a button that slides down a
 * panel of options. A choice changes local state, which gives a new filter array, and that makes
 * `useOrderLists` ask again for the single list. The search head on top only opens the search
 * page.
 */
import { observer } from 'mobx-react-lite';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FilterButton } from '~/component/buttons/FilterButton';
import { OrderSearchHead } from '~/component/orders/OrderSearchHead';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { SlideDownPanel } from '~/component/views/SlideDownPanel';
import { useScreen } from '~/core/useScreen';
import { isShopRouteHidden } from '~/stores/shopStore';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { openOrderScreen } from '../openOrderScreen';
import { OptionRows } from './OptionRows';
import { orderKinds, orderStates } from './orderKinds';
import { ShopOrderList } from './ShopOrderList';
import { searchHint } from './searchHint';
import { useOrderLists } from './useOrderLists';

/** All orders of goods, narrowed down by kind and state. */
export default observer(function ShopAllOrderListPage() {
  const screen = useScreen();
  // Kept as a source and not as an index, since places shift with the rights: '爆品订单' is at 2 when
  // a merchant sees all kinds, but at 1 when regular orders are hidden.
  const [source, setSource] = useState<string>();
  // An index is enough here, because `orderStates` is constant.
  const [stateIndex, setStateIndex] = useState(0);
  const [open, setOpen] = useState<'kind' | 'state'>();

  const kinds = orderKinds(isShopRouteHidden);
  // The merchant's rights may take the chosen kind away.
  const kindIndex = Math.max(
    0,
    kinds.findIndex(({ source_type }) => source_type === source),
  );
  // Before a choice `source` is undefined, so `findIndex` gives -1 and the first kind counts: all
  // orders, or the lucky ones when a right is missing.
  const { source_type, title } = kinds[kindIndex] ?? {};
  const state = orderStates[stateIndex];
  // `kinds` is built anew on each render, so the memo hangs on the plain `source_type` instead.
  const filters = useMemo(
    () => [{ status: state?.status, category: state?.category, source_type, is_home_service: 0 } as const],
    [state, source_type],
  );
  const { store, run, dialogs } = useOrderLists(filters);

  const close = () => setOpen(undefined);
  // A tap on the open panel's button closes it; a tap on the other button switches panels.
  const toggle = (panel: typeof open) => setOpen(open === panel ? undefined : panel);
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <OrderSearchHead onBack={() => screen.close()} keyword="" hint={searchHint} onPress={() => openOrderScreen('ShopSearchOrderPage')} />
      <View style={styles.bar}>
        <FilterButton label={title ?? ''} isOpen={open === 'kind'} onPress={() => toggle('kind')} />
        <FilterButton label={state?.title ?? ''} isOpen={open === 'state'} onPress={() => toggle('state')} />
      </View>
      <View style={styles.fill}>
        <ShopOrderList store={store} onAction={run} />
        {open && (
          <SlideDownPanel key={open} onBack={close}>
            <OptionRows
              options={open === 'kind' ? kinds : orderStates}
              chosen={open === 'kind' ? kindIndex : stateIndex}
              onChoose={index => {
                // `open` still holds this render's value after `close()`, so the test below sees
                // which panel was used.
                close();
                if (open === 'kind') setSource(kinds[index]?.source_type);
                else setStateIndex(index);
              }}
            />
          </SlideDownPanel>
        )}
      </View>
      {dialogs}
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
  ...px2dp({ bar: { height: 80, flexDirection: 'row', borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.divider } }),
});
