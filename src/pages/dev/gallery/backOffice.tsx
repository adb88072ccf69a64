/*
 * Renders the merchant-side form components one below another on sample data, so they can be tried
 * without a real shop record. Values travel down as props and come back through callbacks:
 * FormRows keeps one piece of state for each row that can be changed, and BackOffice keeps the
 * chosen mode of the add-goods panel. The state lives in these components alone, so unmounting the
 * page puts the samples back.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ListItem } from '~/component/rows/ListItem';
import { settings } from '~/config/settings';
import { openMerchantCentre } from '~/pages/O2O/openMerchantCentre';
import { AddGoodsModePanel } from '~/pages/shop/form/AddGoodsModePanel';
import { GoodsSearchBar } from '~/pages/shop/form/GoodsSearchBar';
import { ParticipantGrid } from '~/pages/shop/form/ParticipantGrid';
import { ShopGoodsFormRow } from '~/pages/shop/form/ShopGoodsFormRow';
import { ShopFunctionMenu } from '~/pages/shop/settings/ShopFunctionMenu';
import { colors } from '~/theme/colors';

/**
 * Array.from with only a length yields sixty undefined entries, not holes, so the grid gets a
 * count of participants but no data about any of them.
 */
const participants = Array.from({ length: 60 });

/**
 * The freight state is an index into this list: 0 shows 包邮 and 2 shows 按重量计费. Reordering the
 * entries changes what a stored index means.
 */
const templates = ['包邮', '满 99 元包邮', '按重量计费'];

/**
 * Rows with state are controlled: the text shown is derived from state on each render, and the
 * row's callback writes the new value back. The region row has neither state nor callback, so its
 * text is fixed.
 */
function FormRows() {
  const [title, setTitle] = useState('');
  const [price, setPrice] = useState('');
  // The setter is passed straight to the row, so the row must report an index. Any value outside 0
  // to 2 would leave templates[freight] undefined and the row without content.
  const [freight, setFreight] = useState(0);
  // Holds the finished label, not the selection. The callback gets the week entries, keeps the
  // names with isSelect and joins them, so Monday and Wednesday give 周一、周三 and no selection gives
  // an empty string.
  const [days, setDays] = useState('周一');
  // Starts at the moment of mounting. The row shows the first five characters of toTimeString, so
  // 09:05:30 local time becomes 09:05.
  const [time, setTime] = useState(new Date());
  return (
    <View style={styles.rows}>
      <ShopGoodsFormRow
        title="商品名称"
        isMark
        isEdit
        isTextAll
        isTextAllLen
        content={title}
        inputPress={setTitle}
        placeholder="最多 30 个字"
      />
      <ShopGoodsFormRow
        title="售价"
        isMark
        isTip
        isTipConter1="顾客实际支付的价格"
        isTipConter2="最多保留两位小数"
        isEdit
        content={price}
        inputPress={setPrice}
        placeholder="请输入"
        isInputRightText
        inputRightText="元"
      />
      <ShopGoodsFormRow
        title="物流模版"
        rightIcon
        showPicker
        isFreight
        pickerTitle="物流模版"
        pickerList={templates}
        selectedValue={freight}
        content={templates[freight]}
        onComfig={setFreight}
      />
      <ShopGoodsFormRow
        title="可用时间"
        rightIcon
        isWeenk
        pickerTitle="可用时间"
        selectPickerWeek={[1]}
        content={days}
        onComfig={week => setDays(week.flatMap(({ name, isSelect }) => (isSelect ? [name] : [])).join('、'))}
      />
      <ShopGoodsFormRow
        title="开始时间"
        rightIcon
        datePick
        mode="time"
        nowDate={time}
        pickerTitle="开始时间"
        content={time.toTimeString().slice(0, 5)}
        onComfig={setTime}
      />
      <ShopGoodsFormRow
        title="发布区域"
        isRegionContent
        rightIcon
        isCityPick
        isCityEdit
        pickerTitle="发布区域"
        content="请选择发布商品的区域，可以选择多个城市和区县"
      />
    </View>
  );
}

/**
 * Prices are strings, as elsewhere in the goods records, while stock is a number. The long title
 * and large figures show how the panel copes with little room.
 */
const goods = {
  title: '湘味小炒双人套餐，含米饭与时令蔬菜，周末与节假日通用',
  image_list: [`${settings.storageUrl}/goods/noodles.svg`],
  sales_price: '12888.00',
  price: '16888.00',
  stock: 99999,
  goods_sku_spec: '大份;微辣',
};

/** The merchants' side of the app. Password logins: any name and a123456; "staff" and "finance" have few rights. */
export default function BackOffice() {
  // Index into the pickerList given below. The initial 1 is truthy and so selects 克隆常规商品, while 0
  // selects 新增商品; the conditional for checkedType repeats these names and must follow the order of
  // the list.
  const [mode, setMode] = useState(1);
  return (
    <View>
      <ListItem title="商家中心" onPress={() => openMerchantCentre(false)} />
      <ListItem title="商家中心（已有店铺）" onPress={() => openMerchantCentre(true)} />
      <View style={styles.menu}>
        <ShopFunctionMenu />
      </View>
      <FormRows />
      <GoodsSearchBar />
      <View style={styles.panel}>
        <AddGoodsModePanel
          pickerList={['新增商品', '克隆常规商品']}
          selectedValue={mode}
          checkedType={mode ? '克隆常规商品' : '新增商品'}
          goodsInfo={goods}
          tipView1="克隆常规商品：一键调用已生成的常规商品信息"
          tipView2="新增商品：重新创建爆品商品"
          onComfig={setMode}
        />
      </View>
      <View style={styles.rows}>
        <ParticipantGrid data={participants} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  menu: { padding: 20, alignItems: 'flex-end' },
  rows: { paddingHorizontal: 16, backgroundColor: colors.elbg },
  panel: { height: 380, marginTop: 10 },
});
