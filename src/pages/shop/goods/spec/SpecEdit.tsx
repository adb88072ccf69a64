/*
 * Edits the specs of goods on a copy of their list and hands the result to `isEditSave` when it is
 * saved. The list lives in one state here; rows and bars get `edit`, or callbacks around it, and
 * pass functions from specEdits that make a new list from the held one. With `spec_type` 1 the
 * list is drawn as plain cards, otherwise as a table of groups followed by the second-level list
 * of each group. Saving trims the names, looks for a fault and closes the screen only if there is
 * none. While editing, leaving asks first, since the copy is lost.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { FormPage } from '~/component/forms/FormPage';
import { NoteBox } from '~/component/forms/NoteBox';
import { useLeaveQuestion } from '~/component/forms/useLeaveQuestion';
import { KitGradientConfirmDialog } from '~/component/modals/KitGradientConfirmDialog';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { movedUnderFinger } from '~/feedback/tapShield';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { GoodsRouteParams } from '../routes';
import { ShopSecondSpecList } from './ShopSecondSpecList';
import { ShopSpecBottomBar } from './ShopSpecBottomBar';
import { ShopSpecItemRow } from './ShopSpecItemRow';
import {
  addGroup,
  addItem,
  isGrouped,
  nameGroup,
  nameProperty,
  propertyName,
  removeGroup,
  setAmounts,
  specFault,
  specItems,
  specLimits,
  trimNames,
} from './specEdits';
import { ShopFirstSpecRow, ShopSpecNameInput } from './specNames';

/**
 * The title and the explanation of each property's name row. `one` is for goods with a single
 * level, `first` and `second` for those with two.
 */
const levels = {
  one: { title: '规格', tip: '规格：可自定义输入规格属性名称，不修改则默认显示规格；如颜色' },
  first: { title: '规格一', tip: '规格一：可自定义输入规格属性名称，不修改则默认显示规格一；如颜色' },
  second: { title: '规格二', tip: '规格二：可自定义输入规格属性名称，不修改则默认显示规格二；如尺寸' },
};

/** The specs of goods. They reach the goods' form when they are saved, and nothing else does. */
export default function SpecEdit({ route }: ScreenProps<GoodsRouteParams, 'SpecEdit'>) {
  const { spec_type, isEdit, isClone = false, goodsDetail, isEditSave } = route.params;
  const { type } = goodsDetail;
  const screen = useScreen();
  // Starts as the list of the goods' form itself. That is fine as long as every change makes a
  // copy and none writes into it.
  const [list, edit] = useState(goodsDetail.spec_list);
  const [asks, setAsks] = useState(false);
  // Serves the header's back button and `useLeaveQuestion`. A reader has nothing to lose, so the
  // screen closes at once.
  const leave = () => (isEdit ? setAsks(true) : screen.close());
  useLeaveQuestion(leave, isEdit);

  const canAdd = isEdit && !isClone;
  // An empty list counts as not grouped, so this is empty for it as well as for a single level.
  const groups = isGrouped(list) ? list : [];
  // Counts the specs of all groups together: with groups of 12 and 8 it is full, though neither
  // has 20.
  const isFull = groups.length > 0 && specItems(list).length >= specLimits.children;

  // `addItem` is passed as it is, and React calls it with the current list.
  const addSpec = () => {
    if (list.length >= specLimits.entries) Toast.show('单规格最多设置10个');
    else edit(addItem);
  };
  // A new group brings a first spec with it, so the limit of 20 specs holds here as well as the
  // limit of 10 groups.
  const addOneSpecClick = () => {
    if (list.length >= specLimits.entries) Toast.show('一级规格最多设置10个');
    else if (isFull) Toast.show('二级规格最多添加20个');
    else edit(addGroup);
  };
  // With the keyboard open, a press only closes it. The cut name arrives with the next render, so
  // it takes another press to save.
  const save = () => {
    // Leaving the field first cuts a name that is too long.
    if (Keyboard.isVisible()) return Keyboard.dismiss();
    // Stands before the check and the hand-over, so a press while another screen is on top changes
    // nothing.
    if (!screen.isOnTop()) return;
    // Trimmed before the check, so a group name of nothing but spaces counts as missing.
    const spec_list = trimNames(list);
    const fault = specFault(spec_list, type);
    if (fault) return Toast.show(fault);
    // Only the list is replaced; everything else goes back as it came.
    isEditSave?.({ ...goodsDetail, spec_list });
    screen.close();
  };

  // Level 0 is the first property and 1 the second. The name is stored in the specs themselves,
  // which is why the row is drawn only when there are some.
  const nameRow = (level: number, { title, tip }: { title: string; tip: string }) => (
    <View style={styles.card}>
      <ShopSpecNameInput
        specTitle={title}
        spec_text={propertyName(list, level)}
        popoverValue={tip}
        isEdit={isEdit}
        specTextClick={text => edit(held => nameProperty(held, level, text))}
      />
    </View>
  );
  // `edit` is the setter of the state and keeps its identity between renders. A new function in
  // its place would make the memoized cards draw again each time.
  const row = { type, isEdit, edit };
  const foot = isEdit && (
    <ShopSpecBottomBar
      spec_type={spec_type}
      goodsType={type}
      isClone={isClone}
      addSpec={addSpec}
      save={save}
      bulkEditSave={amounts => edit(held => setAmounts(held, amounts))}
    />
  );
  return (
    <FormPage title="商品详情" onBack={leave} foot={foot}>
      {canAdd && <NoteBox text={spec_type === 1 ? '单规格最多设置10个' : '一级规格最多设置10个，二级规格最多设置20个'} />}
      <View style={styles.body}>
        {spec_type === 1 ? (
          <>
            {list.length > 0 && nameRow(0, levels.one)}
            {specItems(list).map((item, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: new specs have no id yet, and names may repeat
              <ShopSpecItemRow key={index} {...row} itemData={item} index={index} isLast={list.length === 1} />
            ))}
          </>
        ) : (
          <>
            {canAdd && (
              <Touchable accessibilityRole="button" onPress={addOneSpecClick} containerStyle={styles.add}>
                <Text style={styles.addText}>{`+添加一级规格(${groups.length}/${specLimits.entries})`}</Text>
              </Touchable>
            )}
            {groups.length > 0 && nameRow(0, levels.first)}
            <View style={[styles.card, styles.table]}>
              <ShopFirstSpecRow isHead leftText="一级规格名称" rightText="操作" />
              {groups.map(({ name }, group) => {
                // The last group always stays, so the property names have a spec to live in.
                const canRemove = isEdit && groups.length > 1;
                // The faded button still takes presses, so the refusal has to be here too.
                const remove = () => {
                  if (!canRemove) return;
                  Keyboard.dismiss(); // the next group moves into the field that has it
                  movedUnderFinger();
                  edit(held => removeGroup(held, group));
                };
                // Typing reaches the group's own name and the first pair of all its specs through
                // `nameGroup`.
                return (
                  <ShopFirstSpecRow
                    // biome-ignore lint/suspicious/noArrayIndexKey: names may repeat
                    key={group}
                    leftText={name}
                    rightText="删除"
                    isFaded={!canRemove}
                    isEdit={isEdit}
                    addOneSpecTitle={text => edit(held => nameGroup(held, group, text))}
                    rightClick={remove}
                  />
                );
              })}
            </View>
            {groups.length > 0 && nameRow(1, levels.second)}
            {groups.map((entry, group) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: names may repeat
              <ShopSecondSpecList key={group} {...row} itemData={entry} group={group} isFull={isFull} isClone={isClone} />
            ))}
          </>
        )}
      </View>
      <KitGradientConfirmDialog
        isVisible={asks}
        content="当前信息还未保存，是否确认退出页面，退出后已编辑信息将会失效"
        cancelText="取消"
        confimText="确认退出"
        onBackdropPress={() => setAsks(false)}
        onCancelButtonPress={() => setAsks(false)}
        onConfirmButtonPress={() => {
          // The question is taken away before the screen under it closes.
          setAsks(false);
          screen.close();
        }}
      />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  body: { paddingHorizontal: 12 },
  card: { marginTop: 12, paddingHorizontal: 12, borderRadius: 8, backgroundColor: colors.elbg },
  table: { paddingHorizontal: 0, overflow: 'hidden' },
  add: { height: 44, marginTop: 12, alignItems: 'center', justifyContent: 'center', borderRadius: 8, backgroundColor: colors.elbg },
  addText: { fontSize: 14, color: colors.theme },
});
