/*
 * Edits the address held in `addressStore`, whose `addressId` of 0 marks a new one. Fields write
 * each change straight to the store, so the component keeps only the phone hint and which dialog
 * is open. Saving and deleting both go through `send`, which runs the request, tells the address
 * list to reload, clears the form and closes the screen. Whoever opens this screen has to fill or
 * clear the store's form beforehand.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { RegionPickerModal } from '~/component/area/RegionPickerModal';
import { usePressGuard } from '~/component/buttons/BounceButton';
import { Button } from '~/component/buttons/Button';
import { useLeaveQuestion } from '~/component/forms/useLeaveQuestion';
import { Image } from '~/component/image/Image';
import { ThemedPromptModal } from '~/component/modals/ThemedPromptModal';
import { FormScroll } from '~/component/views/FormScroll';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAnswer } from '~/feedback/useAnswer';
import { tellOfChange } from '~/http/tellOfChange';
import { addressStore } from '~/stores/addressStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { isMobile } from '~/utils/isMobile';
import { addressFault } from './addressChecks';

/** Adds or edits the address that the store's form holds. */
export default observer(function AddressForm() {
  // Its methods are passed on as bare functions, for instance to `onChangeText` and `send`, so
  // they must work without being called on the store.
  const store = addressStore;
  const screen = useScreen();
  // Only drives the hint under the phone field. It doesn't block saving, which `addressFault`
  // decides.
  const [hasWrongPhone, setHasWrongPhone] = useState(false);
  // One value for the three dialogs, so at most one of them is visible at a time.
  const [open, setOpen] = useState<'exit' | 'delete' | 'region'>();
  // Serves as `setModalVisible` for all three dialogs and ignores the argument, so it can close
  // them but never open one.
  const close = () => setOpen(undefined);
  const answer = useAnswer();

  // The header's back button goes through this question instead of closing the screen directly,
  // because closing drops the input.
  const askToLeave = useLeaveQuestion(() => setOpen('exit'));

  // Takes the request as a function so that it starts only inside `answer`. `done` is the text of
  // the success toast, not a callback.
  const send = (request: () => Promise<unknown>, done: string) =>
    void answer(async () => {
      // Everything below waits for this. If it rejects, there is no toast, the form keeps its
      // input and the screen stays open for another try.
      await tellOfChange(request(), () => appEvents.emit('RefreshAddress'));
      Toast.show(done, { duration: 1000 });
      // Elsewhere the form may hold another address by now.
      if (screen.isOnTop()) store.addNewAddress();
      // Closes this screen even when another one lies above it, unlike the reset before it.
      screen.close();
    });

  // The guard wraps the check as well as the request, so repeated presses are held back as one.
  // `addressFault` gives the message to show, and anything falsy lets the save go ahead.
  const guardedSave = usePressGuard(3000, () => {
    const fault = addressFault(store);
    if (fault) Toast.show(fault);
    else send(store.saveAddress, '地址保存成功');
  });

  // A new address, with `addressId` 0, gets its own title and no delete row. The phone hint is set
  // on leaving the field and cleared on returning to it, so it doesn't show while the user types.
  // In the exit dialog the roles of the buttons are swapped: the cancel button is labelled 退出 and
  // closes the screen, while the confirm button is labelled 取消 and has no handler here. Swapping
  // the labels alone would make the wrong button discard the input.
  return (
    <SafeAreaView>
      <Header title={store.addressId === 0 ? '新增地址' : '编辑地址'} onBack={askToLeave} containerStyle={styles.white} />
      <FormScroll style={styles.ground}>
        <View style={styles.card}>
          <AddressInputRow
            label="联系人："
            placeholder="请输入联系人姓名"
            value={store.addressName}
            onChangeText={store.changeName}
            below={
              <View style={styles.genders}>
                {store.genderList.map(choice => (
                  <Touchable
                    key={choice.gender}
                    accessibilityRole="radio"
                    aria-checked={choice.isSelect}
                    onPress={() => store.changeGender(choice)}
                    containerStyle={styles.gender}
                  >
                    <CheckMark isOn={choice.isSelect} />
                    <Text style={styles.text}>{choice.name}</Text>
                  </Touchable>
                ))}
              </View>
            }
          />
          <AddressInputRow
            label="手机号："
            placeholder="请输入联系人手机号"
            keyboardType="number-pad"
            value={store.addressPhone}
            onChangeText={store.changePhone}
            onFocus={() => setHasWrongPhone(false)}
            onBlur={() => setHasWrongPhone(!isMobile(store.addressPhone))}
            error={hasWrongPhone}
            isShowLine={false}
          />
        </View>
        <View style={styles.card}>
          <AddressInputRow label="所在区域：" placeholder="请选择地址" value={store.addressAds} enable onFocus={() => setOpen('region')} />
          <AddressInputRow
            label="详细地址："
            placeholder="请输入详细地址，具体到门牌号"
            value={store.addressDelAds}
            onChangeText={store.changeDelAds}
            multiline
          />
          <View style={styles.row}>
            <Text style={styles.label}>标签：</Text>
            <View style={styles.chips}>
              {store.labelList.map(label => (
                <Touchable
                  key={label.id}
                  accessibilityRole="button"
                  aria-selected={label.isSelect}
                  onPress={() => store.changeLabel(label)}
                  containerStyle={[styles.chip, label.isSelect && styles.chosenChip]}
                >
                  <Text style={[styles.chipText, label.isSelect && styles.red]}>{label.tag}</Text>
                </Touchable>
              ))}
            </View>
          </View>
        </View>
        <Touchable
          accessibilityRole="checkbox"
          aria-checked={store.addressDefault}
          onPress={store.changeDefault}
          containerStyle={[styles.card, styles.option]}
        >
          <Text style={styles.text}>设为默认地址</Text>
          <CheckMark isOn={store.addressDefault} />
        </Touchable>
        {store.addressId !== 0 && (
          <Touchable accessibilityRole="button" onPress={() => setOpen('delete')} containerStyle={[styles.card, styles.option]}>
            <Text style={[styles.text, styles.red]}>删除地址</Text>
          </Touchable>
        )}
      </FormScroll>
      <Button text="保存" onPress={guardedSave} style={styles.save} textStyle={styles.saveText} />

      <ThemedPromptModal
        visible={open === 'exit'}
        setModalVisible={close}
        content="退出将不保存已编辑内容，确认退出？"
        canceltxt="退出"
        confirmtxt="取消"
        onCancel={() => screen.close()}
      />
      <ThemedPromptModal
        visible={open === 'delete'}
        setModalVisible={close}
        title="确认删除该地址？"
        content=""
        confirmtxt="确认删除"
        onConfirm={() => send(store.deleteAddress, '地址删除成功')}
      />
      <RegionPickerModal
        visible={open === 'region'}
        setModalVisible={close}
        value={store.addressAds}
        addressCode={store.addressCode}
        level="1-2-3-4"
        isNeed
        commitFun={levels => {
          // Names and codes are joined in the same order, so the parts of both strings match by
          // position: labels A, B, C and D with values 1, 2, 3 and 4 become 'A-B-C-D' and
          // '1-2-3-4'.
          store.changeAds(levels.map(({ label }) => label).join('-'), levels.map(({ value }) => value).join('-'));
          // The fourth level is the street. When only three levels come back, the empty string
          // clears the street of an earlier choice, which would otherwise stay with the new
          // region.
          store.changeStreetName(levels[3]?.label ?? '');
        }}
      />
    </SafeAreaView>
  );
});

/**
 * Shared by the gender choices and the default option. It only draws the state; the surrounding
 * `Touchable` takes the tap and carries the accessibility role.
 */
const CheckMark = ({ isOn }: { isOn: boolean }) => (
  <Image source={isOn ? Images.ziying_chosen : Images.ziying_unselected} style={styles.mark} />
);

/**
 * The picked props reach the `TextInput` and have no effect on a row with `enable`, which renders
 * none.
 */
interface AddressInputRowProps extends Pick<TextInputProps, 'onChangeText' | 'onBlur' | 'multiline' | 'keyboardType'> {
  label: string;
  placeholder?: string;
  value: string;
  onFocus?: () => void;
  /** A choice in place of a field: a tap calls `onFocus`. */
  enable?: boolean;
  /** The value is no mobile number. */
  error?: boolean;
  /**
   * Draws the line under the field. It is on unless turned off, as for the last row of the first
   * card.
   */
  isShowLine?: boolean;
  /** Under the field. */
  below?: ReactNode;
}

/**
 * Draws a label with either a text field or a tappable choice beside it. The region row is such a
 * choice: its `onFocus` opens the picker, and the text shown comes from the store after
 * `commitFun`. `multiline` is taken out of `input` because it also selects the taller style.
 */
function AddressInputRow({
  label,
  placeholder = '请输入',
  value,
  onFocus,
  enable = false,
  error = false,
  isShowLine = true,
  multiline,
  below,
  ...input
}: AddressInputRowProps) {
  // An empty `value` makes a choice show its placeholder in grey, as a text field does by itself.
  // `slice(0, -1)` drops the colon from the spoken label, so '手机号：' is read as '手机号'; a label
  // without a closing colon would lose its last character.
  return (
    <View style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      <View style={[styles.fill, isShowLine && styles.line]}>
        {enable ? (
          <Touchable accessibilityRole="button" onPress={onFocus} containerStyle={styles.choice}>
            <Text style={[styles.text, styles.fill, !value && styles.grey]}>{value || placeholder}</Text>
            <Image source={Images.ziying_next} style={styles.arrow} />
          </Touchable>
        ) : (
          <TextInput
            {...input}
            value={value}
            onFocus={onFocus}
            multiline={multiline}
            aria-label={label.slice(0, -1)}
            placeholder={placeholder}
            placeholderTextColor={colors.content}
            allowFontScaling={false}
            style={[styles.input, multiline && styles.lines]}
          />
        )}
        {error && <Text style={styles.error}>请填写正确的手机号码</Text>}
        {below}
      </View>
    </View>
  );
}

/**
 * `lines` comes after `input` in the field's style list, so its height of 140 replaces 94 for a
 * multiline field. `textAlignVertical` applies to Android, where the text would otherwise not
 * start at the top. `chosenChip` overrides the colours of `chip` in the same way, so the order in
 * those lists matters. The negative margin of `error` pulls the message closer to the field above
 * it.
 */
const styles = StyleSheet.create(
  px2dp({
    white: { backgroundColor: colors.elbg },
    ground: { backgroundColor: colors.bodybg },
    fill: { flex: 1, minWidth: 0 },
    card: { marginHorizontal: 20, marginTop: 20, paddingHorizontal: 24, borderRadius: 12, backgroundColor: colors.elbg },
    row: { flexDirection: 'row' },
    label: { width: px2dp._not(76), paddingVertical: 28, fontSize: 14, lineHeight: 20 },
    line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.lineColor },
    text: { fontSize: 14, lineHeight: 20 },
    grey: { color: colors.content },
    red: { color: colors.theme },
    input: { width: '100%', height: 94, paddingVertical: 0, paddingHorizontal: 0, fontSize: 14, color: colors.font },
    lines: { height: 140, paddingTop: 28, lineHeight: 20, textAlignVertical: 'top' },
    error: { marginTop: -10, paddingBottom: 20, fontSize: 12, color: colors.theme },
    choice: { paddingVertical: 27, flexDirection: 'row', alignItems: 'center' },
    arrow: { width: 32, height: 32, marginLeft: 10 },
    genders: { flexDirection: 'row', paddingBottom: 24 },
    gender: { marginRight: 50, flexDirection: 'row', alignItems: 'center' },
    mark: { width: 36, height: 36, marginRight: 12 },
    chips: { flex: 1, paddingVertical: 22, flexDirection: 'row', flexWrap: 'wrap', gap: px2dp._px2dp(16) },
    chip: {
      paddingHorizontal: 22,
      paddingVertical: 8,
      borderRadius: 28,
      borderWidth: 1,
      borderColor: colors.lineColor,
      backgroundColor: colors.elbg,
    },
    chosenChip: { borderColor: '#FDEDE9', backgroundColor: '#FDEDE9' },
    chipText: { fontSize: 13, color: colors.content },
    option: { height: 94, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    save: { marginHorizontal: 40, marginVertical: 24, borderRadius: 44, backgroundColor: colors.theme },
    saveText: { fontSize: 16, color: colors.elbg },
  }),
);
