/*
 * A bottom sheet with a list of choices, used in two ways: 'alone' picks one topic, 'more'
 * switches districts on and off. It keeps no state of its own. Each press hands the caller a topic
 * or a complete new array of areas, and the marks change only when the caller passes the result
 * back as props. The close button and the back action both ask the caller to hide it.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { PartBoundary } from '~/component/CatchError';
import { PlainImage } from '~/component/image/PlainImage';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { CommunityTopic } from '../socialService';
import { storedPicture } from '../storedPictures';
import type { PostArea } from './PostDraft';

/**
 * A union told apart by type, so that data and onClick always fit each other. With 'alone' the
 * chosen row is found by select_id, and without that none is marked; with 'more' each area carries
 * its own selected flag.
 */
type AreaPickerModalProps = {
  visible: boolean;
  /**
   * This sheet calls it with false only; opening is up to the caller.
   */
  setModalVisible: (visible: boolean) => void;
  title: string;
} & (
  | { type: 'alone'; data: readonly CommunityTopic[]; select_id?: number; onClick: (topic: CommunityTopic) => void }
  | { type: 'more'; data: readonly PostArea[]; onClick: (areas: readonly PostArea[]) => void }
);

/** A sheet to choose one of the topics, or any of the districts. It stays open until the user closes it. */
export function AreaPickerModal(props: AreaPickerModalProps) {
  // Only the shared props are taken out. The rest are read from props, so that the check of
  // props.type narrows data and onClick together.
  const { visible, setModalVisible, title } = props;
  const hide = () => setModalVisible(false);
  return (
    <ModalLayer visible={visible} align="bottom" onBack={hide}>
      <PartBoundary name="SelectModal">
        <View style={styles.sheet}>
          <View style={styles.head}>
            <View style={styles.side}>{props.type === 'more' && <All areas={props.data} onChange={props.onClick} />}</View>
            <Text numberOfLines={1} style={styles.title}>
              {title}
            </Text>
            <View style={[styles.side, styles.right]}>
              <Touchable accessibilityRole="button" accessibilityLabel="关闭" onPress={hide} containerStyle={styles.control}>
                <PlainImage source={storedPicture('close')} style={styles.icon} />
              </Touchable>
            </View>
          </View>
          <ScrollView style={styles.rows}>
            {props.type === 'alone'
              ? props.data.map(topic => (
                  <Row key={topic.id} text={topic.title} isChosen={topic.id === props.select_id} onPress={() => props.onClick(topic)} />
                ))
              : props.data.map(area => (
                  <Row
                    key={area.id}
                    text={area.name}
                    isChosen={area.selected}
                    onPress={() => props.onClick(props.data.map(other => (other === area ? { ...area, selected: !area.selected } : other)))}
                  />
                ))}
          </ScrollView>
        </View>
      </PartBoundary>
    </ModalLayer>
  );
}

/**
 * Switches all areas at once, in the left corner of the head; it is drawn only for 'more'. The
 * areas are copied with the new flag, and those passed in stay untouched.
 */
function All({ areas, onChange }: { areas: readonly PostArea[]; onChange: (areas: readonly PostArea[]) => void }) {
  // One unselected area is enough to make this false. With one of three selected, a press selects
  // all three, and the next press clears them all. An empty list counts as all selected, because
  // every is true when there is nothing to check.
  const isAll = areas.every(({ selected }) => selected);
  return (
    <Touchable
      accessibilityRole="button"
      onPress={() => onChange(areas.map(area => ({ ...area, selected: !isAll })))}
      containerStyle={styles.control}
    >
      <PlainImage source={storedPicture(isAll ? 'checked' : 'unchecked')} style={[styles.icon, styles.gap]} />
      <Text style={styles.text}>{isAll ? '取消全选' : '全选'}</Text>
    </Touchable>
  );
}

/**
 * A row of either list. Being chosen shows in three ways: the theme colour, the check picture at
 * the right, and aria-pressed for screen readers. In the 'more' list a press on an area replaces
 * that one object by a copy with its flag turned over, while the others are passed on as the same
 * objects.
 */
const Row = ({ text, isChosen, onPress }: { text: string; isChosen: boolean; onPress: () => void }) => (
  <Touchable accessibilityRole="button" accessibilityLabel={text} aria-pressed={isChosen} onPress={onPress} containerStyle={styles.row}>
    <Text numberOfLines={1} style={[styles.name, isChosen && styles.chosen]}>
      {text}
    </Text>
    {isChosen && <PlainImage source={storedPicture('check')} style={styles.icon} />}
  </Touchable>
);

/**
 * Both sides of the head have flex: 1 and so the same width, which keeps the title in the middle
 * even when the left one is empty. The rows don't grow but may shrink: a short list leaves the
 * sheet small, and a long one scrolls once the sheet has reached its maxHeight.
 */
const styles = StyleSheet.create(
  px2dp(
    {
      sheet: {
        minHeight: px2dp._px2dp(200, 375),
        maxHeight: px2dp._px2dp(460, 375),
        borderTopLeftRadius: 12,
        borderTopRightRadius: 12,
        overflow: 'hidden',
        backgroundColor: colors.elbg,
      },
      head: {
        height: 50,
        flexDirection: 'row',
        alignItems: 'center',
        borderBottomWidth: StyleSheet.hairlineWidth,
        borderBottomColor: colors.lineTip,
      },
      side: { flex: 1, flexDirection: 'row' },
      right: { justifyContent: 'flex-end' },
      title: { fontSize: 16, fontWeight: 'bold' },
      control: { height: 50, paddingHorizontal: 15, flexDirection: 'row', alignItems: 'center' },
      icon: { width: 20, height: 20 },
      gap: { marginRight: 6 },
      text: { fontSize: 14 },
      rows: { flexGrow: 0, flexShrink: 1 },
      row: {
        height: 48,
        marginHorizontal: 15,
        flexDirection: 'row',
        alignItems: 'center',
        borderBottomWidth: StyleSheet.hairlineWidth,
        borderBottomColor: colors.lineTip,
      },
      name: { flex: 1, fontSize: 14 },
      chosen: { color: colors.theme },
    },
    { uiWidthPx: 375 },
  ),
);
