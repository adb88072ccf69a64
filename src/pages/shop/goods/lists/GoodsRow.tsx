/*
 * Draws one entry of a goods list: an optional tick box, the card and the buttons that the kind of
 * list offers. The kind comes in as plain props from the screen's configuration, the permission
 * flags from the shop store, and managing and ticks from the list store. Buttons for deletion and
 * shelving go through the store's operate, while editing and viewing navigate away and a rejection
 * reason opens a dialog.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { ShopDialog } from '~/component/dialog/ShopDialog';
import { PlainImage } from '~/component/image/PlainImage';
import { kitImages } from '~/component/kitImages';
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { movedUnderFinger } from '~/feedback/tapShield';
import type { ListedGoods } from '~/services/shopGoodsService';
import { shopStore } from '~/stores/shopStore';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { GoodsCard } from '../../form/GoodsCard';
import { SmallButton } from '../../form/SmallButton';
import type { GoodsListStore } from './GoodsListStore';
import { editors, type GoodsButton, type GoodsRowKind, type GoodsTabsScreen } from './goodsTabs';
import { SaleCountdown } from './SaleCountdown';
import { specLine } from './specLine';

const labels: Record<GoodsButton, string> = { delete: '删除', edit: '编辑', up: '上架', down: '下架', reason: '驳回原因' };

/**
 * The kind is spread into the props, so a tab's configuration can be passed straight to a row.
 */
interface GoodsRowProps extends GoodsRowKind {
  goods: ListedGoods;
  store: GoodsListStore;
  rights: GoodsTabsScreen['rights'];
}

export const goodsKeyOf = ({ id }: ListedGoods) => String(id);

/**
 * Service goods, type 3, are turned away even when they are only to be viewed. For others
 * source_type is the index into editors: 1 opens HotGoodsDetail, and a number beyond the table
 * falls back to GoodsDetails.
 */
function openEditor({ id, type, source_type }: ListedGoods, isEdit: boolean) {
  if (type === 3) Toast.show('当前商品为服务商品，请前往PC端商家后台修改');
  else navigationService.goToRoute(editors[source_type] ?? 'GoodsDetails', { goods_id: id, isEdit });
}

/** Goods with what their merchant may do with them here. */
export const GoodsRow = observer(function GoodsRow({ goods, store, rights, ...kind }: GoodsRowProps) {
  const { buttons = [], offShelfButtons, countdown, specs, shelf, reasonLabel = '' } = kind;
  const { permission } = shopStore;
  const { isManaging } = store;
  const isOnSale = goods.is_sale === 1;
  // Only deletion and editing depend on a permission flag, whose name differs by screen; the other
  // buttons pass.
  const shown = buttons.filter(button => (button === 'delete' || button === 'edit' ? permission[rights[button]] : true));
  // Can be undefined, false or an empty string, so the card tests it for truth and adds no empty
  // line.
  const spec = specs && specLine(goods);

  const press = (button: GoodsButton) => {
    if (button === 'edit') openEditor(goods, true);
    else if (button === 'reason') ShopDialog.alert({ contentText: reasonLabel + goods.audit_fail_reason, confirmText: '确定' });
    else {
      // Comes before the operation because one without a question is sent right away.
      movedUnderFinger(); // the next goods take the place of these
      store.operate([goods], button);
    }
  };
  // On a list with offShelfButtons, goods with is_sale 1 show no buttons at all, while the same
  // goods with 0 do. Managing doesn't hide buttons but disables them, so the height of the row
  // stays and single operations can't mix with the ticked ones.
  return (
    <View style={styles.row}>
      {isManaging && <Tick goods={goods} store={store} />}
      <View style={styles.card}>
        {countdown && <SaleCountdown goods={goods} />}
        <Touchable accessibilityRole="button" accessibilityLabel={goods.title} onPress={() => openEditor(goods, false)}>
          <GoodsCard goods={goods} shelf={shelf ? (isOnSale ? '已上架' : '已下架') : undefined}>
            {spec ? <Text style={styles.small}>{spec}</Text> : null}
          </GoodsCard>
        </Touchable>
        {goods.source_type > 0 && <Text style={[styles.small, styles.time]}>售卖时间：{goods.publish_txt}</Text>}
        {shown.length > 0 && !(offShelfButtons && isOnSale) && (
          <View style={styles.buttons}>
            {shown.map(button => (
              <SmallButton key={button} label={labels[button]} disabled={isManaging} onPress={() => press(button)} />
            ))}
          </View>
        )}
      </View>
    </View>
  );
});

/**
 * An observer of its own: the row doesn't read the ticks, so a tap redraws boxes and not whole
 * cards.
 */
const Tick = observer(function Tick({ goods, store }: Pick<GoodsRowProps, 'goods' | 'store'>) {
  const canTick = store.canTick(goods);
  // An id may still be ticked after its goods went on sale. Testing canTick first shows the box as
  // the store's ticked getter counts it.
  const isTicked = canTick && store.isTicked(goods);
  return (
    <Touchable
      accessibilityRole="checkbox"
      accessibilityLabel={`选择${goods.title}`}
      aria-checked={isTicked}
      disabled={!canTick}
      onPress={() => store.tick(goods)}
      containerStyle={styles.tickCell}
    >
      <PlainImage source={canTick ? (isTicked ? kitImages.select_on : kitImages.select_off) : kitImages.noSelect} style={styles.tick} />
    </Touchable>
  );
});

const styles = StyleSheet.create({
  row: { marginTop: 10, marginHorizontal: 10, flexDirection: 'row' },
  tickCell: { width: 34, justifyContent: 'center' },
  tick: { width: 20, height: 20 },
  card: { flex: 1, minWidth: 0, borderRadius: 8, backgroundColor: colors.elbg },
  small: { fontSize: 12, lineHeight: 18, color: colors.content },
  time: { paddingHorizontal: 12, paddingBottom: 12 },
  buttons: { paddingHorizontal: 12, paddingBottom: 12, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 10 },
});
