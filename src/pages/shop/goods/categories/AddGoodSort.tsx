/*
 * Edits a category's title, weight and state in local fields, then sends them as either an
 * addition or a change. The route's parameters supply the starting values and a callback that lets
 * the opening screen reload. Saving checks the required fields first, then waits for the request
 * before it shows the success toast and closes the screen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormPage } from '~/component/forms/FormPage';
import { FormSection } from '~/component/forms/FormSection';
import { PlainImage } from '~/component/image/PlainImage';
import { kitImages } from '~/component/kitImages';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAnswer } from '~/feedback/useAnswer';
import { tellOfChange } from '~/http/tellOfChange';
import { shopGoodsService } from '~/services/shopGoodsService';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { ShopGoodsFormRow } from '../../form/ShopGoodsFormRow';
import type { GoodsRouteParams } from '../routes';

/**
 * Both states are truthy numbers, so they have to be compared with 1 or 2 and never tested as a
 * boolean.
 */
const choices = [
  { is_enable: 1, name: '启用' },
  { is_enable: 2, name: '禁用' },
];

/** Adds a category of the shop's goods or changes one. */
export default function AddGoodSort({ route }: ScreenProps<GoodsRouteParams, 'AddGoodSort'>) {
  // The parameters may be missing altogether; the screen then works as an empty form for adding.
  const { isEdit = false, category, isEditSave } = route.params ?? {};
  const screen = useScreen();
  const answer = useAnswer();
  const [title, setTitle] = useState(category?.title ?? '');
  // Held as text because the number row reports text, including unfinished input such as a cleared
  // field.
  const [weight, setWeight] = useState(String(category?.weight ?? ''));
  // A missing state counts as enabled, and any value other than 1 becomes 2, so one of the two
  // radios is always chosen.
  const [is_enable, setEnabled] = useState((category?.is_enable ?? 1) === 1 ? 1 : 2);

  const save = () => {
    // The first missing field ends the save with its own toast, and no request is sent. A weight
    // of '0' passes, since it is a text that isn't empty.
    if (!title) return Toast.show('分类名称不可为空');
    if (!weight) return Toast.show('权重不可为空');
    const fields = { title, weight, is_enable };
    // Both conditions are needed: the category list passes a blank category when adding too, so
    // the category's presence alone doesn't mean a change.
    const request = () =>
      isEdit && category ? shopGoodsService.goodsCategoryEdit({ ...fields, id: category.id }) : shopGoodsService.goodsCategoryAdd(fields);
    void answer(async () => {
      // The steps below run only once this has resolved. If it rejects, the success toast and the
      // closing are skipped, and the form keeps what was typed.
      await tellOfChange(request(), () => isEditSave?.());
      Toast.show(isEdit ? '保存成功' : '添加成功');
      screen.close();
    });
  };
  return (
    <FormPage title={isEdit ? '编辑分类' : '添加分类'} button={{ text: isEdit ? '确认保存' : '确认添加', onPress: save }}>
      <FormSection>
        <ShopGoodsFormRow
          isMark
          title="分类名称"
          placeholder="请输入分类名称"
          content={title}
          isEdit
          isTextAll
          isTextAllLen
          textAllLen={10}
          tooLongText="请输入不超过10个字"
          inputPress={setTitle}
        />
        <ShopGoodsFormRow isMark title="权重" placeholder="请输入权重" content={weight} isEdit isInteger inputPress={setWeight} />
        <View accessibilityRole="radiogroup" accessibilityLabel="展示排序" style={styles.row}>
          <Text style={styles.title}>展示排序</Text>
          {choices.map(choice => {
            // Derived from the one state value, so choosing one radio clears the other.
            const isChosen = choice.is_enable === is_enable;
            return (
              <Touchable
                key={choice.name}
                accessibilityRole="radio"
                accessibilityLabel={choice.name}
                aria-checked={isChosen}
                onPress={() => setEnabled(choice.is_enable)}
                containerStyle={styles.choice}
              >
                <PlainImage source={isChosen ? kitImages.select_on : kitImages.select_off} style={styles.mark} />
                <Text style={styles.name}>{choice.name}</Text>
              </Touchable>
            );
          })}
        </View>
      </FormSection>
    </FormPage>
  );
}

/**
 * The automatic right margin of the title pushes both radios to the right edge.
 */
const styles = StyleSheet.create({
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center' },
  title: { marginRight: 'auto', fontSize: 14, color: colors.textColor66 },
  choice: { height: 48, marginLeft: 20, flexDirection: 'row', alignItems: 'center', gap: 6 },
  mark: { width: 18, height: 18 },
  name: { fontSize: 14 },
});
