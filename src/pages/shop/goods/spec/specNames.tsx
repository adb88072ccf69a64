/*
 * Provides the name fields for properties and first-level groups, and the rule that cuts long
 * names. The text is held by the parent: each letter is reported as it is typed, also beyond the
 * limit, and only leaving the field trims and cuts it. The corrected name goes back through the
 * same callback as the typing. A save therefore has to wait until the field has been left.
 */
import { StyleSheet, TextInput, View } from 'react-native';
import { Toast } from '~/feedback/Toast';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { ShopGoodsFormRow } from '../../form/ShopGoodsFormRow';
import { specLimits } from './specEdits';

/** Cuts a name once its field is left: Chinese takes more letters while it is typed. */
export function endName(text: string, kind: '规格' | '属性', report: (text: string) => void) {
  // 12 letters for a spec or group, 10 for a property.
  const limit = kind === '规格' ? specLimits.valueName : specLimits.propertyName;
  // Spreading splits by code points, so an emoji made of a surrogate pair counts as one letter and
  // is never cut in half.
  const letters = [...text];
  // A name of exactly the limit stays, without a toast.
  if (letters.length <= limit) return;
  report(letters.slice(0, limit).join(''));
  Toast.show(`${kind}最多可输入${limit}个`);
}

interface ShopSpecNameInputProps {
  specTitle: string;
  /** The name of the property. */
  spec_text: string;
  /** Explains the row. */
  popoverValue: string;
  isEdit: boolean;
  /**
   * Called for each change while typing, and again on leaving if the name has to be corrected.
   */
  specTextClick: (text: string) => void;
}

export const ShopSpecNameInput = ({ specTitle, spec_text, popoverValue, isEdit, specTextClick }: ShopSpecNameInputProps) => (
  <ShopGoodsFormRow
    title={specTitle}
    isTip={isEdit}
    isTipConter1={popoverValue}
    isTextAll
    isEdit={isEdit}
    content={spec_text}
    rowStyle={styles.single}
    placeholder="请输入自定义名称"
    inputPress={specTextClick}
    onBlur={() => {
      // Spaces around the name go first, so they don't count towards the limit.
      const name = spec_text.trim();
      if (name !== spec_text) specTextClick(name);
      // Takes the trimmed `name`, since `spec_text` is still the old text in this render. If both
      // steps report, the cut name comes last and wins.
      endName(name, '属性', specTextClick);
    }}
  />
);

interface ShopFirstSpecRowProps {
  leftText: string;
  rightText: string;
  /** Its look when a tap does nothing. */
  isFaded?: boolean;
  /**
   * Changes only the look. The head row shows plain text because it is given neither `isEdit` nor
   * `rightClick`.
   */
  isHead?: boolean;
  isEdit?: boolean;
  addOneSpecTitle?: (text: string) => void;
  /**
   * With it the right text is a button, without it a plain cell.
   */
  rightClick?: () => void;
}

/** A row of the table of first levels. */
export function ShopFirstSpecRow({ leftText, rightText, isFaded, isHead, isEdit, addOneSpecTitle, rightClick }: ShopFirstSpecRowProps) {
  // Spaces go before letters are counted: 12 letters with a space in front are trimmed but not
  // cut.
  const end = () => {
    // The handler is optional, and without it there is nobody to report to.
    if (!addOneSpecTitle) return;
    const name = leftText.trim();
    if (name !== leftText) addOneSpecTitle(name);
    endName(name, '规格', addOneSpecTitle);
  };
  // `isFaded` doesn't disable the button, so `rightClick` itself has to refuse.
  return (
    <View style={[styles.row, isHead && styles.head]}>
      {isEdit ? (
        <TextInput
          accessibilityLabel="一级规格名称"
          allowFontScaling={false}
          placeholder="请输入规格"
          placeholderTextColor={colors.content}
          value={leftText}
          onChangeText={addOneSpecTitle}
          onBlur={end}
          style={[styles.cell, styles.input]}
        />
      ) : (
        <Text style={styles.cell}>{leftText}</Text>
      )}
      {rightClick ? (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={`${rightText}${leftText}`}
          onPress={rightClick}
          containerStyle={styles.action}
        >
          <Text style={[styles.actionText, isFaded && styles.faded]}>{rightText}</Text>
        </Touchable>
      ) : (
        <Text style={[styles.cell, styles.narrow]}>{rightText}</Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.lineTip,
  },
  single: { borderBottomWidth: 0 },
  head: { minHeight: 36, backgroundColor: '#FAFAFA' },
  cell: { flex: 3, minWidth: 0, paddingHorizontal: 8, fontSize: 14, textAlign: 'center' },
  input: { height: 44, paddingVertical: 0, color: colors.font },
  narrow: { flex: 2 },
  action: { flex: 2, height: 44, alignItems: 'center', justifyContent: 'center' },
  actionText: { fontSize: 14, color: colors.theme },
  faded: { opacity: 0.35 },
});
