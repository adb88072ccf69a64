/*
 * Shows a full-screen text search whose results come from outside: changes of the text go to
 * onChange, and the caller answers with new poiData and a new round. A tap on a result marks it
 * and hands the place to onChoose. Cancel, the back key and a press on the free area around the
 * results just ask the caller to hide the modal. The caller owns the visibility; the marked row is
 * the one piece of state kept here.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, TextInput, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { ModalLayer } from '~/feedback/overlay/ModalLayer';
import type { PointOfInterest } from '~/host/eventManager/types';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { AddressResultList } from './AddressResultList';

interface PoiSearchModalProps {
  visible?: boolean;
  /**
   * The map screen passes the list it shows itself, so before anything is typed the places around
   * the pin appear here too.
   */
  poiData?: readonly PointOfInterest[];
  /** Changes with each new list. */
  round: number;
  /**
   * Runs at each change of the text, with no delay added here, and gets an empty string when the
   * field is cleared.
   */
  onChange: (keyword: string) => void;
  /**
   * Gets the place itself rather than its index. The modal does not hide itself afterwards, so
   * what follows is up to the caller.
   */
  onChoose: (place: PointOfInterest) => void;
  setModalVisible: (visible: boolean) => void;
}

function Search({ poiData = [], round, onChange, onChoose, setModalVisible }: PoiSearchModalProps) {
  // The index counts just for the round it was chosen in. With round 3 and index 4 stored, the
  // arrival of round 4 marks row 0 again, with no effect needed to reset the state.
  const [chosen, setChosen] = useState({ round, index: 0 });
  const close = () => setModalVisible(false);
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <Header title="选择商铺地址" leftComponent={null} containerStyle={styles.white} />
      <View style={styles.bar}>
        <View style={styles.field}>
          <Image source={Images.fans_search_gray} style={styles.magnifier} />
          <TextInput
            allowFontScaling={false}
            accessibilityLabel="输入城市名查询"
            autoFocus
            onChangeText={onChange}
            placeholder="输入城市名查询"
            placeholderTextColor={colors.content}
            style={styles.input}
          />
        </View>
        <Touchable accessibilityRole="button" onPress={close} containerStyle={styles.cancel}>
          <Text style={styles.cancelText}>取消</Text>
        </Touchable>
      </View>
      {/* For fingers only: others have the button and the back key. */}
      <Pressable accessible={false} tabIndex={-1} onPress={close} style={styles.body}>
        <AddressResultList
          key={round}
          list={poiData}
          activeIndex={chosen.round === round ? chosen.index : 0}
          onPress={index => {
            setChosen({ round, index });
            // An index with no place behind it moves the mark but reports nothing.
            const place = poiData[index];
            if (place) onChoose(place);
          }}
        />
      </Pressable>
    </SafeAreaView>
  );
}

/** The search by name, over the whole screen. A tap on a place takes it. */
export const PoiSearchModal = (props: PoiSearchModalProps) => (
  <ModalLayer visible={props.visible} animated={false} align="fill" onBack={() => props.setModalVisible(false)}>
    <Search {...props} />
  </ModalLayer>
);

const styles = StyleSheet.create(
  px2dp(
    {
      white: { backgroundColor: colors.elbg },
      bar: { height: 50, paddingLeft: 15, flexDirection: 'row', alignItems: 'center' },
      field: {
        flex: 1,
        height: 34,
        paddingHorizontal: 12,
        borderRadius: 17,
        flexDirection: 'row',
        alignItems: 'center',
        backgroundColor: colors.minebg,
      },
      magnifier: { width: 14, height: 14, marginRight: 8, backgroundColor: 'transparent' },
      input: { flex: 1, minWidth: 0, height: 34, padding: 0, fontSize: 14, color: colors.font },
      cancel: { paddingHorizontal: 15, paddingVertical: 10 },
      cancelText: { fontSize: 14 },
      body: { flex: 1, cursor: 'auto' },
    },
    { uiWidthPx: 375 },
  ),
);
