/*
 * Shows the options of the status or the level filter in a layer over the list, and hands the
 * chosen label to the store. The search field and the tabs in it act on that same store, so both
 * heads show the same state. Whether it is open is the owner's to decide through `type`; here
 * closing only means calling `onClose`. As an observer it redraws when the store values that it
 * reads change.
 */
import { observer } from 'mobx-react-lite';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { statusBarHeight } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { PromoSearchInput } from './PromoSearchInput';
import { PromoTaskTabs } from './PromoTaskTabs';
import { type PromoteStore, statusFilters } from './PromoteStore';

interface PromoFilterModalProps {
  store: PromoteStore;
  /** Which filter drops down; none while it is closed. */
  type?: 'status' | 'level';
  onClose: () => void;
}

/** The options of one filter. The head of the list stands over them again, so that they seem to drop from its chips. */
export const PromoFilterModal = observer(function PromoFilterModal({ store, type, onClose }: PromoFilterModalProps) {
  // Undefined counts as status too, so while closed the status options are the ones prepared.
  const isLevel = type === 'level';
  const items = isLevel ? store.levelFilters : statusFilters;
  // Asks the owner to close before the store filters. The cast holds because in that branch the
  // labels come from `statusFilters`.
  const select = (label: string) => {
    onClose();
    store.filter(isLevel ? { checkedLevel: label } : { checkedStatus: label as (typeof statusFilters)[number] });
  };
  // A press on the panel beside its controls closes it like the backdrop. `accessible={false}`
  // keeps screen readers from merging the panel into one element, so the options can be reached
  // singly. Both chips call `onClose`, so pressing the other one closes this list and doesn't
  // switch to its options.
  return (
    <ModalLayer visible={type !== undefined} animated={false} align="fill" onBackdrop={onClose} onBack={onClose}>
      <Pressable accessible={false} tabIndex={-1} onPress={onClose} style={styles.panel}>
        <PromoSearchInput onBack={onClose} onSearch={promoteKeyword => store.filter({ promoteKeyword })} />
        <PromoTaskTabs
          store={store}
          itemClick={store.updateTabIndex}
          statusClick={onClose}
          levelClick={onClose}
          isStatusOpened={!isLevel}
          isLevelOpened={isLevel}
        />
        <ScrollView style={isLevel ? styles.levels : styles.states}>
          {items.map(label => (
            <Touchable
              key={label}
              accessibilityRole="menuitem"
              accessibilityLabel={label}
              onPress={() => select(label)}
              containerStyle={styles.option}
            >
              <Text style={label === (isLevel ? store.filters.checkedLevel : store.filters.checkedStatus) && styles.chosen}>{label}</Text>
            </Touchable>
          ))}
        </ScrollView>
      </Pressable>
    </ModalLayer>
  );
});

/**
 * With options 44 high, 132 shows exactly three of them, and 250 shows five and part of a sixth;
 * longer lists scroll. The top padding keeps the head below the status bar, as the layer fills the
 * screen.
 */
const styles = StyleSheet.create({
  panel: { paddingTop: statusBarHeight(), backgroundColor: colors.elbg, cursor: 'auto' },
  states: { maxHeight: 132 },
  levels: { maxHeight: 250 },
  option: { height: 44, paddingHorizontal: 16, justifyContent: 'center' },
  chosen: { color: colors.theme },
});
