/*
 * Edits the reward steps of a promotion as a controlled table. The rows come from rules, and an
 * edit, removal or addition builds a new array and passes it to updateRedsParams. Nothing is kept
 * here, so the owner must hand the new array back before a change shows. Typed text goes through
 * goodsNumText or redPacketText on its way out. In read-only mode the fields are locked and the
 * buttons for adding and deleting are gone.
 */
import { Keyboard, StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { movedUnderFinger } from '~/feedback/tapShield';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { labelSize } from '~/theme/labelSize';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { FormHeading } from './FormHeading';
import { emptyTier, fewestTiers, goodsNumText, mostTiers, redPacketText, type TypedTier } from './tierRules';

interface PromoRewardTiersProps {
  rules: readonly TypedTier[];
  isReadOnly: boolean;
  updateRedsParams: (rules: readonly TypedTier[]) => void;
}

/**
 * Indexed by a tier's place, so the tier at 0 is named 第一档. The list must be at least as long as
 * mostTiers.
 */
const numerals = ['一', '二', '三', '四', '五'];

/** The steps of a task's reward: three to five. */
export function PromoRewardTiers({ rules, isReadOnly, updateRedsParams }: PromoRewardTiersProps) {
  // Copies the one tier at place and keeps the other objects as they are. With place 1 and a new
  // goods_num, the second tier keeps its red_packet.
  const change = (place: number, fields: Partial<TypedTier>) =>
    updateRedsParams(rules.map((tier, index) => (index === place ? { ...tier, ...fields } : tier)));
  // The delete button stands only at places from fewestTiers on, so a removal can't leave fewer
  // tiers than that.
  const remove = (place: number) => {
    Keyboard.dismiss(); // the next tier moves into the fields that have it
    // Called before the rows shift: once a middle tier is gone, the next one's delete button lies
    // where the finger just was.
    movedUnderFinger();
    updateRedsParams(rules.filter((_, index) => index !== place));
  };
  return (
    <View>
      <FormHeading title="推广红包" hasMark />
      <View style={styles.row}>
        <Text style={[styles.label, styles.head]}>档数</Text>
        <Text style={[styles.cell, styles.head]}>推广分数(份)</Text>
        <Text style={[styles.cell, styles.head]}>累计推广红包(元)</Text>
        <View style={styles.remove} />
      </View>
      {rules.map((tier, index) => {
        // The name is also the row's key, so keys follow places and not tiers. When the fourth of
        // five goes, the fifth takes over the fourth row with its mounted inputs.
        const name = `第${numerals[index]}档`;
        return (
          <View key={name} style={styles.row}>
            <Text style={styles.label}>{name}</Text>
            <Field
              accessibilityLabel={`${name}推广份数`}
              value={tier.goods_num}
              onChangeText={text => change(index, { goods_num: goodsNumText(text) })}
              keyboardType="numeric"
              maxLength={10}
              readOnly={isReadOnly}
            />
            <Field
              accessibilityLabel={`${name}累计红包`}
              value={tier.red_packet}
              onChangeText={text => change(index, { red_packet: redPacketText(text) })}
              keyboardType="decimal-pad"
              maxLength={15}
              readOnly={isReadOnly}
            />
            {index >= fewestTiers && !isReadOnly ? (
              <Touchable
                accessibilityRole="button"
                accessibilityLabel={`删除${name}`}
                onPress={() => remove(index)}
                containerStyle={styles.remove}
              >
                <PlainImage source={Images.sou_delete} style={styles.icon} />
              </Touchable>
            ) : (
              <View style={styles.remove} />
            )}
          </View>
        );
      })}
      {!isReadOnly && rules.length < mostTiers && (
        <Touchable accessibilityRole="button" onPress={() => updateRedsParams([...rules, { ...emptyTier }])} containerStyle={styles.add}>
          <Text style={styles.addText}>+增加推广奖励档次</Text>
        </Touchable>
      )}
    </View>
  );
}

/**
 * The caller's props are spread first, so the style and the fixed font scale set here win over
 * theirs.
 */
const Field = (props: TextInputProps) => (
  <View style={styles.cell}>
    <TextInput {...props} allowFontScaling={false} underlineColorAndroid="transparent" style={styles.input} />
  </View>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.lineTip,
  },
  head: { fontSize: labelSize(13), color: colors.content },
  label: { width: 56, fontSize: 14 },
  cell: { flex: 1, minWidth: 0, paddingHorizontal: 4, textAlign: 'center' },
  input: {
    width: '100%',
    height: 34,
    padding: 0,
    borderRadius: 4,
    fontSize: 14,
    textAlign: 'center',
    color: colors.font,
    backgroundColor: colors.bodybg,
  },
  remove: { width: 34, height: 34, alignItems: 'flex-end', justifyContent: 'center' },
  icon: { width: 18, height: 18 },
  add: { height: 48, alignItems: 'center', justifyContent: 'center' },
  addText: { fontSize: 14, color: colors.theme },
});
