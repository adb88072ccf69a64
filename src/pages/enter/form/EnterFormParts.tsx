/*
 * Draws the building blocks of the entry form: section titles, text inputs, rows that open a
 * picker, and blocks of photo cells. None of them holds state; values come in as props, and each
 * action goes back to the owner with the id or the key and type it was given. The owner can
 * therefore pass the same few handlers to every row. Only the select row reads a store, to pick
 * the pin for the current subject.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, TextInput, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { DeleteBadge } from '~/component/pictures/DeleteBadge';
import type { PictureSlot } from '~/stores/enterFormFields';
import { enterModal } from '~/stores/enterModal';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

export const EnterSectionTitle = ({ title }: { title: string }) => (
  <View style={styles.section}>
    <Text style={styles.sectionText}>{title}</Text>
  </View>
);

interface EnterInputRowProps<Id> {
  /** Handed back in every callback. */
  id: Id;
  placeholder?: string;
  value?: string;
  /**
   * Draws the divider below the row; the owner turns it off where a section ends.
   */
  isShowLine?: boolean;
  /** Was left empty: a warning takes the place of the input until it is tapped. */
  isShowEmpty?: boolean;
  /**
   * Takes effect when the input mounts, which also happens when it comes back after a warning.
   */
  autoFocus?: boolean;
  multiline?: boolean;
  onChangeText: (id: Id, text: string) => void;
  onBlur: (id: Id) => void;
  onPress: (id: Id) => void;
}

/**
 * Swaps the input for a warning while isShowEmpty is true, and the warning repeats the placeholder
 * so that applicants see what is missing. A tap on it only calls onPress; the input returns once
 * the owner sets isShowEmpty to false. The input is controlled, so text that the owner does not
 * store after onChangeText does not stay.
 */
export function EnterInputRow<Id extends string>({
  id,
  placeholder = '请输入',
  value = '',
  isShowLine = true,
  isShowEmpty = false,
  autoFocus,
  multiline = false,
  onChangeText,
  onBlur,
  onPress,
}: EnterInputRowProps<Id>) {
  return (
    <View style={[styles.row, isShowLine && styles.line]}>
      {isShowEmpty ? (
        <Touchable accessibilityRole="button" accessibilityLabel={placeholder} onPress={() => onPress(id)} containerStyle={styles.warning}>
          <Image source={Images.ziying_tips} style={styles.warningIcon} />
          <Text numberOfLines={1} style={styles.warningText}>
            {placeholder}
          </Text>
        </Touchable>
      ) : (
        <TextInput
          allowFontScaling={false}
          accessibilityLabel={placeholder}
          value={value}
          placeholder={placeholder}
          placeholderTextColor={colors.content}
          autoFocus={autoFocus}
          multiline={multiline}
          onChangeText={text => onChangeText(id, text)}
          onBlur={() => onBlur(id)}
          style={[styles.input, multiline && styles.long]}
        />
      )}
    </View>
  );
}

interface EnterSelectRowProps {
  title: string;
  /** What was chosen. */
  placeholder?: string;
  isShowLine?: boolean;
  showLocalImg?: boolean;
  onPress: () => void;
}

/**
 * With nothing chosen, an empty placeholder counts as missing, and the title stands in its place
 * in the paler colour. For example, title "A" with placeholder "" shows a pale "A", and with
 * placeholder "B" only "B". It is an observer because the pin depends on the subject in
 * enterModal.
 */
export const EnterSelectRow = observer(function EnterSelectRow({
  title,
  placeholder = '',
  isShowLine = true,
  showLocalImg = true,
  onPress,
}: EnterSelectRowProps) {
  return (
    <Touchable accessibilityRole="button" onPress={onPress} containerStyle={[styles.row, styles.select, isShowLine && styles.line]}>
      {showLocalImg && <Image source={enterModal.subjectType === 'zy' ? Images.address : Images.address_o} style={styles.pin} />}
      <Text numberOfLines={2} style={[styles.chosen, !placeholder && styles.unchosen]}>
        {placeholder || title}
      </Text>
      <Image source={Images.ziying_next} style={styles.arrow} />
    </Touchable>
  );
});

/**
 * The type travels with the key because the key alone does not say how the owner must handle it:
 * the form reads the key of an 'industry' slot as a number and other keys as picture names.
 */
type SlotAction = (key: PictureSlot['key'], type: PictureSlot['type']) => void;

interface PhotoUploadCellProps {
  title: string;
  data: PictureSlot;
  onPress: SlotAction;
  delete: SlotAction;
}

/**
 * The url decides between the two faces of a cell: without one, or with an empty one, there is a
 * camera button, otherwise the photo with a delete badge. A filled cell has no press action, so a
 * photo is replaced by deleting it first. The delete prop is renamed because delete is a reserved
 * word and cannot name a variable.
 */
function PhotoUploadCell({ title, data: { url, key, type }, onPress, delete: remove }: PhotoUploadCellProps) {
  return (
    <View style={styles.cell}>
      {url ? (
        <>
          {/* Nobody's papers stay on the phone. */}
          <Image source={url} cachePolicy="memory" resizeMode="cover" accessibilityLabel={title} style={styles.photo} />
          <DeleteBadge label={title} onDelete={() => remove(key, type)} iconStyle={styles.mark} style={styles.remove} />
        </>
      ) : (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={`上传${title}`}
          onPress={() => onPress(key, type)}
          containerStyle={[styles.photo, styles.empty]}
        >
          <Image source={Images.ziying_camera} style={styles.camera} />
        </Touchable>
      )}
      <Text style={styles.caption}>{title}</Text>
    </View>
  );
}

/**
 * The slots set the number and order of the cells; a slot without a url still takes up a cell.
 */
interface IdPhotoBlockProps {
  title?: string;
  dataSource: readonly PictureSlot[];
  /**
   * Only shows or hides the link to the example; showDemo is what the link calls.
   */
  ishowExm?: boolean;
  showDemo?: () => void;
  _showCameraModal: SlotAction;
  delete: SlotAction;
}

/**
 * An empty title gets the default heading, as || also replaces empty text. Each cell prefers its
 * slot's own title, which a block with several sides of a paper needs, and otherwise repeats the
 * title of the block.
 */
export function IdPhotoBlock({ title = '', dataSource, ishowExm = true, showDemo, _showCameraModal, delete: remove }: IdPhotoBlockProps) {
  return (
    <View style={styles.block}>
      <View style={styles.blockHead}>
        <Text style={styles.blockTitle}>{title || '本人二代身份证照片'}</Text>
        {ishowExm && (
          <Text accessibilityRole="link" onPress={showDemo} style={styles.example}>
            查看示例
          </Text>
        )}
      </View>
      <View style={styles.cells}>
        {dataSource.map((data, index) => (
          <PhotoUploadCell
            // biome-ignore lint/suspicious/noArrayIndexKey: the cells keep nothing of their own
            key={index}
            title={data.title || title}
            data={data}
            onPress={_showCameraModal}
            delete={remove}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * Two cells fit in a row: of the design width of 375, the block's padding leaves 345, and two
 * cells of 130 take 260 of it, while three would need 390. The remaining 85 goes between the two,
 * and further cells wrap.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      section: { height: 40, paddingHorizontal: 15, paddingBottom: 8, justifyContent: 'flex-end', backgroundColor: colors.minebg },
      sectionText: { fontSize: 12, color: colors.content },
      row: { minHeight: px2dp._px2dp(45, 375), paddingHorizontal: 15, justifyContent: 'center', backgroundColor: colors.elbg },
      line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.divider },
      input: { height: 44, padding: 0, fontSize: 14, color: colors.font },
      long: { height: 50, paddingTop: 14, textAlignVertical: 'top' },
      warning: { height: 44, flexDirection: 'row', alignItems: 'center' },
      warningIcon: { width: 14, height: 14, marginRight: 6, backgroundColor: 'transparent' },
      warningText: { flex: 1, fontSize: 14, color: '#F62828' },
      select: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start', paddingVertical: 6 },
      pin: { width: 14, height: 16, marginRight: 8, backgroundColor: 'transparent' },
      chosen: { flex: 1, fontSize: 14, lineHeight: 19, color: colors.font },
      unchosen: { color: colors.content },
      arrow: { width: 7, height: 12, marginLeft: 10, backgroundColor: 'transparent' },
      block: { paddingHorizontal: 15, paddingBottom: 4, backgroundColor: colors.elbg },
      blockHead: { height: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
      blockTitle: { fontSize: 14 },
      example: { paddingVertical: 10, fontSize: 12, color: colors.content },
      cells: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
      cell: { width: 130, marginBottom: 12 },
      photo: { width: 130, height: 90, borderRadius: 4 },
      empty: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#F3F3F3' },
      camera: { width: 34, height: 28, backgroundColor: 'transparent' },
      remove: { position: 'absolute', top: -12, right: -12, padding: 4 },
      mark: { width: 18, height: 18, backgroundColor: 'transparent' },
      caption: { marginTop: 6, fontSize: 12, textAlign: 'center', color: colors.content },
    },
    { uiWidthPx: 375 },
  ),
);
