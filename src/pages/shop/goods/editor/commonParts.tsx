/** The parts of the form that goods of all kinds have. */
import { observer } from 'mobx-react-lite';
import type { Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormSection } from '~/component/forms/FormSection';
import type { MediaUploaderRef } from '~/component/pictures/MediaUploader';
import { navigationService } from '~/core/navigationService';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { ShopGoodsFormRow } from '../../form/ShopGoodsFormRow';
import { ShopGoodsMediaUploader } from '../media/ShopGoodsMediaUploader';
import { ShopGoodsSpecBlock } from '../spec/ShopGoodsSpecBlock';
import { ChoiceRow, InputRow, type PartProps, RowsSection } from './rows';

/**
 * The note is nested inside the title's text, so both flow and wrap as one paragraph. The gap
 * between them comes from the two spaces that end each title, not from a style.
 */
const Caption = ({ title, note }: { title: string; note: string }) => (
  <Text style={styles.caption}>
    {title}
    <Text style={styles.note}>{note}</Text>
  </Text>
);

/**
 * Both refs come from the parent, so it can reach each uploader by itself while this part only
 * passes them on.
 */
interface MediaPartProps extends PartProps {
  film: Ref<MediaUploaderRef>;
  pictures: Ref<MediaUploaderRef>;
}

/**
 * Each uploader hands back its whole new value, which replaces `video` or `image_list` in the
 * draft. The hint about videos goes away for goods that can't be changed, while the one about
 * pictures stays.
 */
export const MediaPart = observer(function MediaPart({ form, film, pictures }: MediaPartProps) {
  const { goods, isEditable, change } = form;
  return (
    <FormSection style={styles.media}>
      {isEditable && <Caption title="商品视频  " note="建议时长不超过3分钟，mp4格式文件上传，大小最大不超过30MB" />}
      <ShopGoodsMediaUploader ref={film} type="video" video={goods.video} isEdit={isEditable} changeVideo={video => change({ video })} />
      <Caption title="商品图片  " note="最多可以上传9张，建议尺寸750×750像素，大小最大不超过5M。默认第一张为封面" />
      <ShopGoodsMediaUploader
        ref={pictures}
        type="photo"
        images={goods.image_list}
        isEdit={isEditable}
        changeImg={image_list => change({ image_list })}
      />
    </FormSection>
  );
});

/**
 * The position in this list is not the stored value: 0 stands for `type` 2 (sent to the buyer) and
 * 1 for `type` 1 (used in the shop). `returnInfos` keeps the same order, so both lists have to
 * change together.
 */
const types = ['到家商品', '到店商品'];

/** What buyers of a timed sale are told about refunds. */
const returnInfos = [
  '超时未发货自动原路退款\n下单成功后，发货期内不支持退改，敬请见谅',
  '过期未使用自动退款至账户余额\n下单成功后，使用期内不支持退改，敬请见谅',
];

/**
 * The rows depend on the kind: only regular goods choose a category, and goods of a timed sale
 * have no row for the recommendation.
 */
export const BasicPart = observer(function BasicPart({ form }: PartProps) {
  const { goods, kind, categories, change } = form;
  // Ids are compared as text because `category_id` is an empty string in new goods and may be a
  // number later. The result is -1 while nothing matches, also while the categories aren't loaded,
  // and the row then shows its prompt instead of a title.
  const category = categories.findIndex(({ id }) => String(id) === String(goods.category_id));
  // For a timed sale the refund text is changed in the same step as the type, so that the two
  // can't disagree. Choosing index 0 gives type 2 and `returnInfos[0]`, about late sending; index
  // 1 gives type 1 and `returnInfos[1]`, about goods that expire unused.
  const chooseType = (index: number) => {
    const type = index === 0 ? 2 : 1;
    change(kind.source_type === 1 ? { type, return_info: returnInfos[2 - type] } : { type });
  };
  return (
    <RowsSection title="基本信息">
      <InputRow form={form} field="title" isNeeded isTextAll isTextAllLen textAllLen={30} title="商品名称" placeholder="请输入商品名称" />
      {kind.source_type === 0 && (
        <ChoiceRow
          form={form}
          isNeeded
          title="商品分类"
          names={categories.map(({ title }) => title)}
          index={category}
          content={categories[category]?.title ?? '请选择商品分类'}
          retry={form.missing.includes('categories') ? form.loadCategories : undefined}
          onChoose={index => categories[index] && change({ category_id: categories[index].id })}
        />
      )}
      <InputRow form={form} field="introduction" isTextAll isTextAllLen textAllLen={50} title="商品描述" placeholder="请输入商品描述" />
      <ChoiceRow
        form={form}
        title="商品属性"
        isTip
        isTipConter1="到店商品：需用户线下前往门店扫码核销的商品"
        isTipConter2="到家商品：需商家发货寄送的商品"
        names={types}
        index={goods.type === 1 ? 1 : 0}
        onChoose={chooseType}
      />
      {kind.source_type !== 1 && (
        <ChoiceRow
          form={form}
          title="商家推荐"
          isTip
          isTipConter1="商家推荐为固定分类，展示APP推荐位，建议设置商品"
          names={['不推荐', '推荐']}
          index={goods.is_recommend === 0 ? 0 : 1}
          onChoose={index => change({ is_recommend: index === 0 ? 0 : 1 })}
        />
      )}
    </RowsSection>
  );
});

/**
 * Prices, stock and weight typed for one way of selling don't carry over to another, so these
 * fields are emptied when the spec type changes.
 */
const noPrices = { spec_list: [], price: '', sales_price: '', stock: '', scale: '' };

/**
 * Choosing the spec type that is already set does nothing, as it would otherwise wipe the prices.
 * A new one empties them and sets `spec_type` in a single change. The spec block counts goods as a
 * clone only when they are copied into lucky goods, and of its saved result only `spec_list` is
 * taken over.
 */
export const SalePart = observer(function SalePart({ form }: PartProps) {
  const { goods, kind, config, isDeduction, isEditable, preview, change } = form;
  // The name and unit of the points come from the shop's settings, so the labels below are built
  // from them rather than written out.
  const { credit_name, credit_unit } = config.credit;
  return (
    <RowsSection title="销售信息">
      <ChoiceRow
        form={form}
        title="设置规格"
        names={['无规格', '单规格', '多规格']}
        index={goods.spec_type}
        onChoose={spec_type => spec_type !== goods.spec_type && change({ ...noPrices, spec_type })}
      />
      <ShopGoodsSpecBlock
        spec_type={goods.spec_type}
        goodsDetail={goods}
        isEdit={isEditable}
        isClone={kind.source_type === 2 && form.isClone}
        inputPress={change}
        // The rest of what comes back is as old as the spec editor.
        isEditSave={({ spec_list }) => change({ spec_list })}
      />
      <InputRow form={form} field="weight" isNeeded isInteger title="权重" placeholder="请输入权重" />
      <InputRow
        form={form}
        field="commission_rate"
        isNeeded
        nextMaxValue={100}
        title="商品推广费比例(%)"
        placeholder="请输入商品推广费比例"
      />
      {isDeduction && (
        <ChoiceRow
          form={form}
          title={`${credit_name}抵扣比例`}
          names={['默认小数点', '默认取整']}
          index={goods.discount_int === 1 ? 1 : 0}
          onChoose={index => change({ discount_int: index === 1 ? 1 : 0 })}
        />
      )}
      <InputRow
        form={form}
        field="credit_discount_rate"
        isNeeded
        nextMaxValue={100}
        title={isDeduction ? '可抵扣比例(%)' : `${credit_name}使用比例(%)`}
        placeholder={isDeduction ? '请输入可抵扣比例' : `请输入${credit_name}使用比例`}
      />
      <View style={styles.preview}>
        <Text style={styles.note}>
          实际{isDeduction ? '优惠' : '返现'}金额(元) <Text style={styles.figure}>{preview.money}</Text>
        </Text>
        <Text style={styles.note}>
          实际{credit_name}数({credit_unit}) <Text style={styles.figure}>{preview.points}</Text>
        </Text>
      </View>
    </RowsSection>
  );
});

/**
 * `field` is limited to the three texts that hold HTML. It serves as the key that is read and
 * written, and also as the `type` given to the text editor.
 */
interface HtmlRowProps extends PartProps {
  title: string;
  field: 'description' | 'manual' | 'lucky_rule';
  isNeeded?: boolean;
  tip?: string;
}

/** Leads to the screen where the text is written, or to one that shows it. */
export const HtmlRow = observer(function HtmlRow({ form, title, field, isNeeded, tip }: HtmlRowProps) {
  const { goods, isEditable, change } = form;
  // A field that is absent, as `lucky_rule` is in regular goods, opens as an empty text.
  const html = goods[field] ?? '';
  // Goods that can't be changed open a plain view and leave here. Otherwise the editing screen
  // gets a callback along with the current text, and what it passes back goes into the same draft
  // under `field`.
  const open = () => {
    if (!isEditable) return navigationService.goToRoute('HtmlView', { title, html });
    const editHtml = (text: string) => change({ [field]: text });
    navigationService.goToRoute('RichText', { title: `编辑${title}`, initHTML: html, type: field, editHtml });
  };
  return (
    <ShopGoodsFormRow
      title={title}
      isMark={isNeeded && isEditable}
      isTip={tip !== undefined}
      isTipConter1={tip}
      content={`点击${isEditable ? '编辑' : '查看'}${title}`}
      rightIcon
      rightOnPress={open}
    />
  );
});

/**
 * The row for the manual is always there while editing, so that one can be added. In read-only
 * goods it appears only if there is a text to look at.
 */
export const TextsPart = observer(function TextsPart({ form }: PartProps) {
  return (
    <RowsSection title="商品详情">
      <HtmlRow form={form} title="商品详情" field="description" />
      {(form.isEditable || form.goods.manual) && (
        <HtmlRow form={form} title="使用说明" field="manual" tip="展示于商品详情页中，如未填写说明，则不展示此模块" />
      )}
    </RowsSection>
  );
});

/**
 * Reading `goods.type` inside the observer makes this part come and go as soon as the type is
 * switched in the basic part. `freight_id` is left as it is while the part is hidden.
 */
export const FreightPart = observer(function FreightPart({ form }: PartProps) {
  const { goods, templates, change } = form;
  // Only type 2 is sent to the buyer and needs a freight template.
  if (goods.type !== 2) return null;
  // Ids are compared strictly here, unlike those of categories. An id that isn't among the
  // templates gives -1, so no name is shown. If the templates failed to load, the row offers to
  // load them again instead of opening an empty picker.
  return (
    <RowsSection title="物流模版">
      <ChoiceRow
        form={form}
        isNeeded
        isFreight
        retry={form.missing.includes('templates') ? form.loadTemplates : undefined}
        title="物流模版"
        names={templates.map(({ name }) => name)}
        index={templates.findIndex(({ id }) => id === goods.freight_id)}
        onChoose={index => templates[index] && change({ freight_id: templates[index].id })}
      />
    </RowsSection>
  );
});

/**
 * The list begins with the goods being on the shelf, so index 0 is stored as `is_sale` 1 and index
 * 1 as 0. Any stored value other than 1 is shown as off the shelf.
 */
export const ShelfPart = observer(function ShelfPart({ form }: PartProps) {
  return (
    <RowsSection title="商品状态">
      <ChoiceRow
        form={form}
        title="商品状态"
        isTip
        isTipConter1="上架则展示商品，下架则隐藏商品"
        names={['上架', '下架']}
        index={form.goods.is_sale === 1 ? 0 : 1}
        onChoose={index => form.change({ is_sale: index === 0 ? 1 : 0 })}
      />
    </RowsSection>
  );
});

/**
 * The two figures of the preview sit side by side and wrap onto a second line when the name of the
 * points or the amounts are long; `rowGap` matters only then.
 */
const styles = StyleSheet.create({
  media: { paddingBottom: 12 },
  caption: { marginTop: 12, fontSize: 14, lineHeight: 20 },
  note: { fontSize: 12, lineHeight: 18, color: colors.content },
  preview: { paddingVertical: 12, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 12, rowGap: 4 },
  figure: { color: colors.theme },
});
