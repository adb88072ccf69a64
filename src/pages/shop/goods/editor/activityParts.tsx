/** The parts of the form that only goods of timed sales and lucky group-buys have. */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { datefmt } from '~/utils/format';
import { ShopGoodsFormRow } from '../../form/ShopGoodsFormRow';
import { HtmlRow } from './commonParts';
import { areasOf, rangeText, secondsOf, type TimeField, withDay, withTime } from './goodsFields';
import { afterSaleText } from './payload';
import { ChoiceRow, InputRow, type PartProps, RowsSection } from './rows';

/**
 * start and end name the fields of the goods that hold the moments, so the same rows serve
 * validity and sale periods.
 */
interface PeriodProps extends PartProps {
  start: TimeField;
  end: TimeField;
  /** Of the one row that shows the period of goods that can't be changed. */
  title: string;
  /**
   * Shown on that one row alone; the rows for editing leave it out.
   */
  tip: string;
  /** Before the names of the other rows. */
  prefix?: string;
}

/** Two moments, each chosen as a day and a time. */
const Period = observer(function Period({ form, start, end, title, tip, prefix = '' }: PeriodProps) {
  const { goods, isEditable, change } = form;
  if (!isEditable) return <ShopGoodsFormRow title={title} isTip isTipConter1={tip} content={rangeText(goods[start], goods[end])} />;
  const rows = [
    [start, '开始'],
    [end, '结束'],
  ] as const;
  // Gives four rows in the order start day, start time, end day, end time. The label doubles as
  // the React key, so the four must differ.
  return rows.flatMap(([field, name]) =>
    (['date', 'time'] as const).map(mode => {
      // With the prefix 活动, the field of the start and the mode date, this gives 活动开始日期; without a
      // prefix, 开始日期.
      const label = `${prefix}${name}${mode === 'date' ? '日期' : '时间'}`;
      // Zero stands for a moment not chosen yet and shows the prompt instead. The day row and the
      // time row share one field: withDay and withTime receive its present value together with the
      // picked date. Date counts in milliseconds, hence the factor 1000.
      const seconds = secondsOf(goods[field]);
      return (
        <ShopGoodsFormRow
          key={label}
          isMark
          rightIcon
          title={label}
          pickerTitle={label}
          content={seconds ? datefmt(seconds, mode === 'date' ? 'yyyy-MM-dd' : 'hh:mm') : `请选择${label}`}
          datePick
          mode={mode}
          nowDate={seconds ? new Date(seconds * 1000) : undefined}
          onComfig={date => change({ [field]: (mode === 'date' ? withDay : withTime)(goods[field], date) })}
        />
      );
    }),
  );
});

/** When goods that are used in the shop are good for it. */
export const ValidityPart = observer(function ValidityPart({ form }: PartProps) {
  // The checks ask for this period under the same condition, so goods of another type aren't
  // stopped by fields they can't see.
  if (form.goods.type !== 1) return null;
  return (
    <RowsSection title="有效期说明">
      <Period
        form={form}
        start="publish_activated_at"
        end="publish_expired_at"
        title="使用时间"
        tip="用户购买商品后，可使用商品的有效时间期限"
      />
    </RowsSection>
  );
});

/**
 * Shared by the sale period of hot goods and the activity period of lucky ones, which store their
 * moments in the same two fields. The constant type keeps the field names literal, as TimeField
 * needs.
 */
const salePeriod = {
  start: 'publish_start_at',
  end: 'publish_end_at',
  tip: '设置爆品商品售卖时间期限，为起到更好的推广作用建议设置不超过7天',
} as const;

/**
 * Unlike validity, this period is shown for goods of either type, and the checks for hot goods
 * require it without a condition.
 */
export const SaleTimePart = ({ form }: PartProps) => (
  <RowsSection title="售卖时间">
    <Period {...salePeriod} form={form} title="售卖时间" />
  </RowsSection>
);

/**
 * Type 1 gets a text without the line on late delivery; other types get two lines, split by the
 * line break.
 */
const usualReturnInfo = (type: number) =>
  type === 1 ? '下单成功后，不支持退改，敬请见谅' : '超时未发货自动退款\n下单成功后，发货期内不支持退改，敬请见谅';

/**
 * The refund text can't be typed here: the record's own text is shown, and the usual one for the
 * type when that is empty.
 */
export const NotesPart = observer(function NotesPart({ form }: PartProps) {
  // The chosen index is stored directly as subscribe_info, so 0 is the first name. A value other
  // than 0, even a missing one, shows as the second.
  const { goods, change } = form;
  return (
    <RowsSection title="购买须知">
      <ShopGoodsFormRow title="退款说明" content={goods.return_info || usualReturnInfo(goods.type)} contentStyle={styles.long} />
      <ChoiceRow
        form={form}
        title="预约说明"
        names={['无需预约', '至少提前24小时']}
        index={goods.subscribe_info === 0 ? 0 : 1}
        onChoose={subscribe_info => change({ subscribe_info })}
      />
      <InputRow
        form={form}
        field="limit_num"
        isNeeded
        title="限购说明"
        isTip
        isTipConter1="0代表不限购"
        isInputLeftText
        inputLeftText="每人限购"
      />
    </RowsSection>
  );
});

/**
 * Its text is worked out from the goods by afterSaleText, so this row has no input of its own.
 */
export const AfterSalePart = observer(function AfterSalePart({ form }: PartProps) {
  return (
    <RowsSection title="售后说明">
      <ShopGoodsFormRow
        title="售后说明"
        isTip
        isTipConter1="展示于商品详情页中"
        content={afterSaleText(form.goods)}
        contentStyle={styles.long}
      />
    </RowsSection>
  );
});

/**
 * Rows whose values are stored in another form than they are shown in convert both ways here. The
 * areas are an array for the picker and a JSON string in publish_area. After-sale is an index in
 * the row but 1 or 2 in the goods: choosing index 1 stores 2, which is shown as index 1 again.
 */
export const LuckyPart = observer(function LuckyPart({ form }: PartProps) {
  const { goods, isEditable, change } = form;
  // An empty list marks the region row as having no content, and is what the lucky checks refuse.
  const areas = areasOf(goods);
  return (
    <>
      <RowsSection title="活动设置">
        <InputRow
          form={form}
          field="lucky_group_num_total"
          isNeeded
          title="成团总人数"
          placeholder="请输入成团总人数"
          isTip
          isTipConter1="满足成团总计所需人数"
        />
        <InputRow
          form={form}
          field="lucky_buy_num"
          isNeeded
          title="幸运用户人数"
          placeholder="请输入幸运用户人数"
          isTip
          isTipConter1="可中奖用户人数"
        />
      </RowsSection>
      <RowsSection>
        <Period {...salePeriod} form={form} title="活动时间" prefix="活动" />
      </RowsSection>
      <RowsSection>
        <ShopGoodsFormRow
          title="活动区域"
          isMark={isEditable}
          isTip
          isTipConter1="设置活动区域后，仅设置区域内的用户可查看活动信息"
          isRegionContent={areas.length > 0}
          content={isEditable ? '点击编辑活动区域' : '点击查看活动区域'}
          rightIcon
          pickerTitle="活动区域"
          isCityPick
          isCityEdit={isEditable}
          publish_area={areas}
          provinceArr={chosen => change({ publish_area: JSON.stringify(chosen) })}
        />
        <ChoiceRow
          form={form}
          title="是否售后"
          names={['可售后', '不可售后']}
          index={goods.lucky_after_sale === 1 ? 0 : 1}
          onChoose={index => change({ lucky_after_sale: index === 1 ? 2 : 1 })}
        />
        <HtmlRow form={form} title="活动规则" field="lucky_rule" isNeeded tip="根据活动方式填写具体活动规则信息" />
      </RowsSection>
    </>
  );
});

/**
 * Declared below its users, which works because they read it when rendering, after the module has
 * run.
 */
const styles = StyleSheet.create({ long: { lineHeight: 20 } });
