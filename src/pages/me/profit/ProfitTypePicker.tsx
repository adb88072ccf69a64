/*
 * Shows two tabs for the kind of income and, at the right, a button with the chosen platform that
 * opens a list of the others to pick from. Kind, platform and options all belong to the parent;
 * the picker itself keeps only the place where its popover hangs. Each press is reported through a
 * callback, and the new state comes back through the props.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { anchorBelow, Popover, type PopoverAnchor } from '~/component/Popover';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import type { Platform } from './platforms';

/**
 * The position in this list is the kind that is reported, so the order must stay: 0 for orders, 1
 * for promotion.
 */
const kinds = ['收益数据', '推广数据'];

interface ProfitTypePickerProps {
  /** 0 what orders have earned, 1 what promotion has. */
  kind: number;
  onKind: (kind: number) => void;
  /**
   * The button shows this title without looking it up in the options, so it may name a platform
   * that the list doesn't offer at the moment.
   */
  chosen: Platform;
  options: readonly Platform[];
  /**
   * Also called when the platform already chosen is picked again.
   */
  onChoose: (platform: Platform) => void;
}

/** What kind of income is shown, and of which platform. */
export function ProfitTypePicker({ kind, onKind, chosen, options, onChoose }: ProfitTypePickerProps) {
  // The popover hangs below the arrow, not below the whole button. The view around the arrow is
  // marked as not collapsable because Android may otherwise flatten it away, leaving no native
  // view to anchor to.
  const arrow = useRef<View>(null);
  // Stands for open and closed as well: anchorBelow sets it on a press, and undefined closes the
  // popover.
  const [anchor, setAnchor] = useState<PopoverAnchor>();
  const close = () => setAnchor(undefined);
  return (
    <View style={styles.row}>
      {kinds.map((title, index) => (
        <Touchable
          key={title}
          accessibilityRole="tab"
          aria-selected={index === kind}
          onPress={() => onKind(index)}
          containerStyle={styles.kind}
        >
          <Text style={index === kind ? styles.active : styles.inactive}>{title}</Text>
          <View style={[styles.underline, index === kind && styles.shown]} />
        </Touchable>
      ))}
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={`平台：${chosen.title}`}
        onPress={() => anchorBelow(arrow.current, setAnchor)}
        containerStyle={styles.picker}
      >
        <Text numberOfLines={1} style={styles.chosen}>
          {chosen.title}
        </Text>
        <View ref={arrow} collapsable={false}>
          <Image source={Images.showArrow} style={styles.arrow} />
        </View>
      </Touchable>
      <Popover anchor={anchor} colour="rgba(0,0,0,0.8)" width={110} onClose={close}>
        {options.map((option, index) => (
          <Touchable
            key={option.code}
            accessibilityRole="menuitem"
            onPress={() => {
              // The popover is closed first, so it doesn't stay open while the parent loads the
              // figures.
              close();
              onChoose(option);
            }}
            containerStyle={[styles.option, index < options.length - 1 && styles.divided]}
          >
            <Text numberOfLines={1} style={styles.optionText}>
              {option.title}
            </Text>
          </Touchable>
        ))}
      </Popover>
    </View>
  );
}

/**
 * The underline takes up its room under both tabs and only gets a colour under the active one, so
 * the titles don't move when the kind changes. The divider is left off the last option: five
 * options have four lines between them.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 10 },
  active: { fontWeight: 'bold' },
  inactive: { color: colors.content },
  ...px2dp({
    kind: { marginRight: 40, paddingTop: 24, paddingBottom: 10, alignItems: 'center' },
    underline: { width: 40, height: 4, marginTop: 8, borderRadius: 2 },
    picker: { flexShrink: 1, marginLeft: 'auto', paddingVertical: 24, flexDirection: 'row', alignItems: 'center' },
    arrow: { width: 24, height: 24, marginLeft: 8 },
  }),
  shown: { backgroundColor: colors.font },
  chosen: { flexShrink: 1, fontSize: 13 },
  option: { height: 40, marginHorizontal: 10, alignItems: 'center', justifyContent: 'center' },
  divided: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.searchTipColor },
  optionText: { fontSize: 13, color: '#fff' },
});
