/*
 * Lets a merchant choose between writing new activity goods and copying regular ones, then opens
 * the matching editor. Two wrappers fix the kind, and the table of kinds turns it into a tip, a
 * picker route and an editor route. The picker receives the state setter as a route parameter, so
 * the goods picked there land in this screen's state until the create button sends their id and
 * specs on.
 */
import { useState } from 'react';
import { ShopHeader } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { colors } from '~/theme/colors';
import { AddGoodsModePanel } from '../../form/AddGoodsModePanel';
import type { PickedGoods } from '../routes';

/**
 * Order matters: the chosen mode is an index into this list, and create takes 0 for new goods.
 */
const modes = ['新增商品', '克隆常规商品'];

const kinds = {
  lucky: { tip: '新增商品：重新创建幸运拼团商品', picker: 'LuckySelectGoods', pickerParams: {}, editor: 'LuckyGoodsDetail' },
  hot: { tip: '新增商品：重新创建爆品商品', picker: 'HotSelectGoods', pickerParams: { isCloneAll: true }, editor: 'HotGoodsDetail' },
} as const;

export const LuckySelectGoodsMode = () => <SelectGoodsMode kind="lucky" />;
export const HotSelectGoodsMode = () => <SelectGoodsMode kind="hot" />;

/** New activity goods begin empty or as a copy of regular ones. */
function SelectGoodsMode({ kind }: { kind: keyof typeof kinds }) {
  const { tip, picker, pickerParams, editor } = kinds[kind];
  const [mode, setMode] = useState(0);
  const [goods, setGoods] = useState<PickedGoods>();
  const create = () => {
    if (mode === 0) return navigationService.goToRoute(editor, { isAddGoods: true });
    // A copy is loaded by its id, so nothing opens until goods are picked.
    if (!goods) return Toast.show('请先选择克隆商品');
    navigationService.goToRoute(editor, { isAddGoods: false, isClone: true, goods_id: goods.id, spec_list: goods.spec_list });
  };
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <ShopHeader title="选择添加方式" containerStyle={{ backgroundColor: colors.elbg }} />
      <AddGoodsModePanel
        pickerList={modes}
        selectedValue={mode}
        checkedType={modes[mode]}
        goodsInfo={goods}
        tipView1="克隆常规商品：一键调用已生成的常规商品信息"
        tipView2={tip}
        toGoods={() => navigationService.goToRoute(picker, { ...pickerParams, isSelectGoods: setGoods })}
        createBtn={create}
        onComfig={setMode}
      />
    </SafeAreaView>
  );
}
