/*
 * Renders one line of a form, which is either typed into or tapped to open a bottom sheet. A
 * single state value names the open sheet; a tap sets it, and the sheet's content turns it into
 * the matching picker, closes it and passes the result to the owner. Typed text takes another
 * path: it is cleaned or measured first and reaches the owner only if accepted. The row keeps no
 * value of its own, so an owner that ignores a callback sees the old content stay.
 */
import { type ReactNode, useRef, useState } from 'react';
import {
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import type { PublishArea } from '~/component/area/areaSelection';
import { CityCheckbox } from '~/component/area/CityCheckbox';
import { PlainImage } from '~/component/image/PlainImage';
import { kitImages } from '~/component/kitImages';
import { anchorBelow, Popover, type PopoverAnchor } from '~/component/Popover';
import { KitColumnPickerModal } from '~/component/pickers/KitColumnPickerModal';
import { KitDatePickerModal, type KitDatePickerModalProps } from '~/component/pickers/KitDatePickerModal';
import { noop } from '~/config/constants';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { Toast } from '~/feedback/Toast';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { type NumberTextRules, numberText } from './numberText';
import { ShopWeekPicker, type WeekDayChoice, type WeekDays } from './ShopWeekPicker';

interface RowLook {
  title?: string;
  /** A red mark before the label: the field is needed. */
  isMark?: boolean;
  textColor?: string;
  /** A mark after the label that opens one or two texts. */
  isTip?: boolean;
  /**
   * Either text may be missing; the popover leaves out one that is undefined.
   */
  isTipConter1?: string;
  isTipConter2?: string;
  /** What the owner holds. The row never shows anything else. */
  content?: string | number | null;
  isInputLeftText?: boolean;
  inputLeftText?: string;
  rightIcon?: boolean;
  rowStyle?: StyleProp<ViewStyle>;
  leftRowStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<TextStyle>;
}

interface RowInput extends NumberTextRules, Omit<TextInputProps, 'value' | 'onChange' | 'onChangeText' | 'style'> {
  /** The value is typed; otherwise it is shown, and a tap opens what the row has. */
  isEdit?: boolean;
  /** Any text; without it a number. */
  isTextAll?: boolean;
  /**
   * Switches the length limit on, and counts only together with isTextAll; textAllLen alone limits
   * nothing.
   */
  isTextAllLen?: boolean;
  /**
   * Counted in UTF-16 units, as a string's length is, so many emoji take two or more. It is 30
   * when left out.
   */
  textAllLen?: number;
  /** Told when a text is refused for its length. */
  tooLongText?: string;
  /**
   * Gets each accepted text, and also the earlier text when one that was too long is taken back.
   */
  inputPress?: (text: string) => void;
  /** A unit after the input. */
  isInputRightText?: boolean;
  inputRightText?: string;
  inputStyle?: StyleProp<TextStyle>;
}

/**
 * The key names the picker and the type is what that picker answers with; column is an index in
 * the list.
 */
type PickerResult = { column: number; date: Date; week: WeekDayChoice[] };

interface RowPickers {
  pickerTitle?: string;
  showPicker?: boolean;
  pickerList?: readonly string[];
  /** Index in `pickerList`. */
  selectedValue?: number | string;
  /** The list holds the freight templates. */
  isFreight?: boolean;
  datePick?: boolean;
  mode?: KitDatePickerModalProps['mode'];
  nowDate?: Date;
  isWeenk?: boolean;
  selectPickerWeek?: WeekDays;
  isCityPick?: boolean;
  /**
   * Needed for provinceArr to be called; without it the area sheet only closes.
   */
  isCityEdit?: boolean;
  publish_area?: readonly PublishArea[];
  provinceArr?: (areas: PublishArea[]) => void;
  /** A text after the label that opens the area to look at. */
  isRegionContent?: boolean;
  regionContent?: string;
  /** For rows without a picker. */
  rightOnPress?: () => void;
}

/** Which picker the row has decides what its owner gets. */
type Confirm =
  | { isWeenk: true; onComfig?: (result: PickerResult['week']) => void }
  | { isWeenk?: false; datePick: true; onComfig?: (result: PickerResult['date']) => void }
  | { isWeenk?: false; datePick?: false; onComfig?: (result: PickerResult['column']) => void };

/**
 * The two flags are omitted from the pickers because Confirm declares them again, tied to the
 * argument type of onComfig.
 */
export type ShopGoodsFormRowProps = RowLook & RowInput & Omit<RowPickers, 'isWeenk' | 'datePick'> & Confirm;

/**
 * The area component serves two of these: 'city' may hand areas back, 'preview' only shows them.
 */
type Sheet = 'city' | 'preview' | 'week' | 'date' | 'column';

/** The row that merchants' forms are made of: a label, and at its right an input or a value that opens a picker. */
export function ShopGoodsFormRow(props: ShopGoodsFormRowProps) {
  const { title, isMark, textColor = colors.textColor66, content, rightIcon, isEdit, rightOnPress } = props;
  // Undefined means that no sheet is open, so two sheets can't be open at once.
  const [sheet, setSheet] = useState<Sheet>();
  const side = { color: textColor };

  // An input row never opens by a tap on its label or value, even if it has picker props. Its area
  // preview has a button of its own and still works.
  const opens = !isEdit && Boolean(props.isCityPick || props.isWeenk || props.datePick || props.showPicker || rightOnPress);
  // The first matching kind wins, and week comes before date as it does in Confirm. Changing that
  // order would hand onComfig a value of another type than its owner declared. A read-only row
  // stays pressable, but the tap ends at the first check.
  const open = () => {
    if (props.readOnly) return;
    if (props.isCityPick) return setSheet('city');
    if (props.isWeenk) return setSheet('week');
    if (props.datePick) return setSheet('date');
    if (!props.showPicker) return rightOnPress?.();
    // Only freight rows refuse an empty or missing list; other rows open the column sheet even
    // then.
    if (props.isFreight && !props.pickerList?.length) return Toast.show('请先添加物流模版');
    setSheet('column');
  };

  // The input gets all the row's props and picks out its own; the rest travel on to the native
  // input.
  const value: ReactNode = isEdit ? <RowTextInput {...props} /> : <Text style={[styles.value, side, props.contentStyle]}>{content}</Text>;
  const right = (
    <>
      {props.isInputLeftText && <Text style={[styles.unit, side]}>{props.inputLeftText}</Text>}
      {value}
      {isEdit && props.isInputRightText && <Text style={[styles.unit, side]}>{props.inputRightText}</Text>}
      {!isEdit && rightIcon && <ControlIcon name="right" size={14} color={colors.content} />}
    </>
  );
  // The label and the value side both open the sheet. The value side is announced as title and
  // content together, so a screen reader tells what is chosen now.
  return (
    <View style={[styles.row, props.rowStyle]}>
      <View style={[styles.left, props.leftRowStyle]}>
        <Text onPress={opens ? open : undefined} style={[styles.title, side]}>
          {isMark && <Text style={styles.sign}>* </Text>}
          {title}
        </Text>
        {props.isTip && <Tip texts={[props.isTipConter1, props.isTipConter2]} />}
        {props.isRegionContent && (
          <Touchable accessibilityRole="button" onPress={() => setSheet('preview')} hitSlop={10} containerStyle={styles.preview}>
            <Text style={styles.previewText}>{props.regionContent ?? '预览'}</Text>
          </Touchable>
        )}
      </View>
      {opens ? (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={`${title ?? ''} ${content ?? ''}`}
          onPress={open}
          containerStyle={styles.right}
        >
          {right}
        </Touchable>
      ) : (
        <View style={styles.right}>{right}</View>
      )}
      <ModalLayer visible={sheet !== undefined} align="bottom" onBackdrop={() => setSheet(undefined)} onBack={() => setSheet(undefined)}>
        {sheet && <SheetContent {...props} sheet={sheet} close={() => setSheet(undefined)} />}
      </ModalLayer>
    </View>
  );
}

/**
 * Rendered only while a sheet is named, so a picker that reads its starting value once, as the
 * week picker does, starts from the owner's current props at the next opening.
 */
function SheetContent({ sheet, close, ...props }: ShopGoodsFormRowProps & { sheet: Sheet; close: () => void }) {
  const { pickerTitle } = props;
  // Closing comes before the owner is told, so the sheet goes away even if the owner's handler
  // throws.
  const confirm = (result: PickerResult[keyof PickerResult]) => {
    close();
    // The cast is needed because the sheet's name doesn't narrow the type of onComfig. What keeps
    // the two in step is the order of checks in the row's open function.
    (props.onComfig as ((value: typeof result) => void) | undefined)?.(result);
  };
  if (sheet === 'week') return <ShopWeekPicker pickerTitle={pickerTitle} selectWeek={props.selectPickerWeek} sureClick={confirm} />;
  if (sheet === 'date') {
    return <KitDatePickerModal mode={props.mode} nowDate={props.nowDate} pickerTitle={pickerTitle} sureClick={confirm} />;
  }
  if (sheet === 'column') {
    const { pickerList, selectedValue } = props;
    return <KitColumnPickerModal title={pickerTitle} pickerList={pickerList} selectedValue={selectedValue} onComfig={confirm} />;
  }
  // A preview stays read-only even on a row whose areas can be edited, because the name of the
  // sheet is checked as well.
  const isCityEdit = sheet === 'city' && props.isCityEdit === true;
  const take = (areas: PublishArea[]) => {
    close();
    if (isCityEdit) props.provinceArr?.(areas);
  };
  return <CityCheckbox pickerTitle={pickerTitle} publish_area={props.publish_area} isCityEdit={isCityEdit} cityCheckbox={take} />;
}

type Change = NativeSyntheticEvent<{ text: string; isComposing?: boolean }>;

/** Hands on what it may hold, cleaned. */
function RowTextInput({
  title,
  content,
  placeholder,
  isTextAll = false,
  isTextAllLen = false,
  textAllLen = 30,
  tooLongText = `最多可输入${textAllLen}个字`,
  isInteger,
  isTwoDecimal,
  nextMaxValue,
  inputPress = noop,
  inputStyle,
  onBlur,
  ...rest
}: RowLook & RowInput) {
  // Chinese is typed in Latin letters, which pass through the field on their way and take more room than the result. The
  // owner holds them too: a save may be pressed before the field is left. This is what stood there before them.
  const fitting = useRef<string>(undefined);
  // Also runs for a finished text that is too long with nothing remembered. Then the owner isn't
  // called, and the controlled value puts the field back to the content it had.
  const refuse = () => {
    if (fitting.current !== undefined) inputPress(fitting.current);
    fitting.current = undefined;
    Toast.show(tooLongText);
  };
  const change = ({ nativeEvent }: Change) => {
    // Where the platform doesn't report composing, a last character that is a small Latin letter,
    // an apostrophe or a space counts as unfinished. With a limit of 5, '四个汉字zi' passes for now,
    // while '四个汉字字字' is refused at once.
    const { text, isComposing = /[a-z' ]$/.test(text) } = nativeEvent;
    if (!isTextAll) {
      // Undefined means the number is too large; the owner isn't told and the field keeps its
      // content. The length limit plays no part for numbers.
      const clean = numberText(text, { isInteger, isTwoDecimal, nextMaxValue });
      if (clean !== undefined) inputPress(clean);
    } else if (!isTextAllLen || text.length <= textAllLen) {
      // The text fits again, so the remembered one must go, or leaving the field would undo what
      // was just accepted.
      fitting.current = undefined;
      inputPress(text);
    } else if (isComposing) {
      // Assigned only once per run: for '四个汉字字z' and then '四个汉字字zi' it stays '四个汉字字'. A plain
      // assignment would remember the text with the z, which is itself too long.
      fitting.current ??= String(content ?? '');
      inputPress(text);
    } else refuse();
  };
  // The keyboard type stands before the spread, so an owner can replace it. The label, value and
  // handlers stand after it and can't be overridden by the spread props.
  return (
    <TextInput
      keyboardType={isTextAll ? 'default' : 'numeric'}
      {...rest}
      accessibilityLabel={title}
      allowFontScaling={false}
      placeholder={placeholder}
      placeholderTextColor={colors.content}
      value={String(content ?? '')}
      onChange={change as never}
      onBlur={event => {
        // A text still too long when the field is left is taken back before the owner's own onBlur
        // runs.
        if (fitting.current !== undefined) refuse();
        onBlur?.(event);
      }}
      style={[styles.input, inputStyle]}
    />
  );
}

/**
 * Opens a popover at the mark that was pressed. The anchor doubles as the open state, and closing
 * sets it back to undefined.
 */
function Tip({ texts }: { texts: readonly (string | undefined)[] }) {
  // The mark's position is looked up at the press, not at render, so the popover follows a form
  // that has scrolled.
  const mark = useRef<View>(null);
  const [anchor, setAnchor] = useState<PopoverAnchor>();
  return (
    <>
      <Touchable
        ref={mark}
        accessibilityRole="button"
        accessibilityLabel="说明"
        hitSlop={10}
        onPress={() => anchorBelow(mark.current, setAnchor)}
        containerStyle={styles.tip}
      >
        <PlainImage source={kitImages.sliceTip} style={styles.tipMark} />
      </Touchable>
      <Popover anchor={anchor} colour="#4C4C4C" width={240} onClose={() => setAnchor(undefined)}>
        {texts.map(
          text =>
            text && (
              <Text key={text} style={styles.tipText}>
                {text}
              </Text>
            ),
        )}
      </Popover>
    </>
  );
}

/**
 * The label side takes at most 60% of the row and the value side the remainder. Its minWidth of 0
 * lets a long value shrink instead of pushing the row wider.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.lineTip,
  },
  left: { maxWidth: '60%', marginRight: 12, flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1, fontSize: 14 },
  sign: { color: '#F62828' },
  tip: { padding: 6 },
  tipMark: { width: 14, height: 14 },
  tipText: { paddingHorizontal: 12, paddingVertical: 8, fontSize: 13, lineHeight: 19, color: '#fff' },
  preview: { padding: 6 },
  previewText: { fontSize: 13, color: colors.theme },
  right: { flex: 1, minWidth: 0, minHeight: 46, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 4 },
  value: { flexShrink: 1, paddingVertical: 8, fontSize: 14, textAlign: 'right' },
  unit: { fontSize: 14 },
  // A browser's input has a width of its own, which would push the unit out.
  input: { flex: 1, minWidth: 0, height: 46, padding: 0, fontSize: 14, textAlign: 'right', color: colors.font },
});
