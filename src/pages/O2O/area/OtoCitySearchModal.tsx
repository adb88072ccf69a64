/*
 * Draws a search box and the cities found, while the state stays with the caller. Each edit goes
 * out through onChange, and the caller hands back both the new text and the matching cities.
 * Cancel, the back action and a press on the backdrop share one callback. The row and its height
 * are exported, so that other lists of cities look the same.
 */
import { FlatList, StyleSheet, TextInput, View } from 'react-native';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import { statusBarHeight } from '~/host/metrics';
import type { OtoCity } from '~/services/areaApi';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

interface OtoCitySearchModalProps {
  visible: boolean;
  /**
   * The input is controlled: an edit that the caller does not store here is not kept.
   */
  value: string;
  /**
   * Also called with an empty text by the clear button.
   */
  onChange: (text: string) => void;
  /**
   * Already filtered, as nothing is searched in here. When it is empty a message takes the place
   * of the rows.
   */
  searchArray: readonly OtoCity[];
  /** Opens or closes it. */
  setModalVisible: () => void;
  /**
   * A choice does not hide the modal by itself; that is up to the caller.
   */
  changeLocalData: (city: OtoCity) => void;
}

/** The city picker's search, over the whole screen. */
export function OtoCitySearchModal({ visible, value, onChange, searchArray, setModalVisible, changeLocalData }: OtoCitySearchModalProps) {
  return (
    <ModalLayer visible={visible} align="fill" animated={false} onBack={setModalVisible} onBackdrop={setModalVisible}>
      <View style={styles.bar}>
        <View style={styles.box}>
          <ControlIcon name="search1" size={15} color={colors.searchTipColor} />
          <TextInput
            value={value}
            onChangeText={onChange}
            autoFocus
            placeholder="输入城市名查询"
            placeholderTextColor={colors.searchTipColor}
            underlineColorAndroid="transparent"
            allowFontScaling={false}
            style={styles.input}
          />
          {value !== '' && (
            <Touchable accessibilityRole="button" accessibilityLabel="清空" onPress={() => onChange('')} containerStyle={styles.clear}>
              <ControlIcon name="times-circle" size={16} color={colors.searchTipColor} />
            </Touchable>
          )}
        </View>
        <Touchable accessibilityRole="button" onPress={setModalVisible} containerStyle={styles.cancel}>
          <Text>取消</Text>
        </Touchable>
      </View>
      <FlatList
        data={searchArray}
        keyExtractor={cityKey}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) => <CityName city={item} onPress={changeLocalData} />}
        ListEmptyComponent={<Text style={styles.none}>抱歉，未能找到相关位置，请修改后重试</Text>}
        style={styles.list}
      />
    </ModalLayer>
  );
}

/**
 * Ids must not repeat within the results, or two rows would share a key. This constant and those
 * below may follow the component because they are read only when it renders.
 */
const cityKey = ({ id }: OtoCity) => String(id);

/** Of every row in the picker. */
export const rowHeight = 39;

/**
 * Hands the whole city to onPress, so a caller needs no lookup by id.
 */
export const CityName = ({ city, onPress }: { city: OtoCity; onPress: (city: OtoCity) => void }) => (
  <Touchable accessibilityRole="button" onPress={() => onPress(city)} containerStyle={styles.city}>
    <Text numberOfLines={1}>{city.name}</Text>
  </Touchable>
);

/**
 * Built when the module loads, so rowHeight has to be declared above it. Sizes inside px2dp are
 * converted, the others are used as they are.
 */
const styles = StyleSheet.create({
  bar: { paddingTop: statusBarHeight(), flexDirection: 'row', alignItems: 'center', backgroundColor: colors.elbg },
  input: { flex: 1, minWidth: 0, marginLeft: 6, padding: 0, fontSize: 14, color: colors.title },
  list: { flexGrow: 0, flexShrink: 1, backgroundColor: colors.elbg },
  city: {
    height: rowHeight,
    marginHorizontal: 15,
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.divider,
  },
  none: { paddingVertical: 20, textAlign: 'center', color: colors.theme },
  ...px2dp({
    box: {
      flex: 1,
      height: 64,
      marginLeft: 30,
      marginVertical: 12,
      paddingLeft: 24,
      borderRadius: 32,
      flexDirection: 'row',
      alignItems: 'center',
      backgroundColor: colors.minebg,
    },
    clear: { padding: 16 },
    cancel: { height: 88, paddingHorizontal: 30, justifyContent: 'center' },
  }),
});
