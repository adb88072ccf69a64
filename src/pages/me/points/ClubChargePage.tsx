/*
 * Takes the number and password of a recharge card and credits its points to the account whose
 * mobile number is shown on top. The path has three steps: the button checks that both fields are
 * filled, a dialog asks for confirmation, and only a confirmed answer sends the request.
 * Afterwards a Refresh event tells the rest of the app that the balance may have changed.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { BounceButton } from '~/component/buttons/BounceButton';
import { Modal } from '~/component/modals/Modal';
import { FormScroll } from '~/component/views/FormScroll';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { Toast } from '~/feedback/Toast';
import { useAsyncLock } from '~/feedback/useAsyncLock';
import { hasNoAnswer } from '~/http/hasNoAnswer';
import { userCenterApi } from '~/services/userCenterApi';
import { useKnownUser } from '~/stores/useKnownUser';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { ToviIcon } from '~/theme/icons/ToviIcon';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { appEvents } from '~/utils/appEvents';
import { PointsExplanation } from './PointsExplanation';

/** Points from a recharge card. */
export default observer(function ClubChargePage() {
  // The charge runs through this lock and not directly from the dialog, because a card must not be
  // sent a second time while the first request is under way.
  const runOnce = useAsyncLock();
  // Named as the request's fields, so both values go into the call as they are. What lands here
  // has been through CardField, which removes everything but ASCII letters, digits and
  // underscores: "12-34 ab" becomes "1234ab".
  const [serial_number, setNumber] = useState('');
  const [password, setPassword] = useState('');
  const [isShown, setIsShown] = useState(false);
  // Opens the confirmation dialog, which gets the setter to close itself. The dialog's answer is a
  // flag, and the charge starts only when it is true.
  const [isAsking, setIsAsking] = useState(false);
  useKnownUser();

  // Sends nothing itself. It names the first empty field, number before password, and otherwise
  // opens the dialog.
  const submit = () => {
    // A test for emptiness is enough for spaces too, since CardField has already dropped them.
    if (!serial_number) Toast.show('请输入充值卡号');
    else if (!password) Toast.show('请输入充值密码');
    else setIsAsking(true);
  };
  // Failures are handled in here, which is why the dialog may drop the promise. The fields keep
  // their text either way, so a mistyped card can be corrected.
  const charge = async () => {
    try {
      await userCenterApi.rechargeCredit({ serial_number, password });
      Toast.show('充值成功');
      // Sent only once the request has succeeded. In the catch it is sent again only if no answer
      // came, as the outcome is then unknown; an answered refusal leaves the balance as it was.
      appEvents.emit('Refresh', {});
    } catch (error) {
      Toast.errorHandle(error);
      // The card may have counted all the same.
      if (hasNoAnswer(error)) appEvents.emit('Refresh', {});
    }
  };
  return (
    <SafeAreaView>
      <Header title="充值" containerStyle={styles.white} rightComponent={<PointsExplanation subject="charge_describe" />} />
      <FormScroll>
        <View style={styles.row}>
          <Text style={styles.label}>充值帐户</Text>
          <Text style={styles.input}>{userStore.userinfo.user.mobile}</Text>
        </View>
        <CardField label="充值卡号" value={serial_number} onChangeText={setNumber} />
        <CardField label="充值密码" value={password} onChangeText={setPassword} secureTextEntry={!isShown}>
          <Touchable
            accessibilityRole="button"
            accessibilityLabel={isShown ? '隐藏密码' : '显示密码'}
            onPress={() => setIsShown(!isShown)}
            containerStyle={styles.eye}
          >
            <ToviIcon name={isShown ? 'xianshi1' : 'yincang1'} size={18} color={colors.content} />
          </Touchable>
        </CardField>
        <BounceButton title="提交申请" fontSize={16} onPress={submit} style={styles.submit} />
      </FormScroll>
      <Modal
        visible={isAsking}
        setModalVisible={setIsAsking}
        title=""
        content="是否确认充值？"
        confirmTextbgColor={colors.colorCBAA6B}
        onConfirm={confirmed => confirmed && void runOnce(charge)}
      />
    </SafeAreaView>
  );
});

/** Takes the characters that cards have: letters, digits and underscores. */
const CardField = ({
  label,
  onChangeText,
  children,
  ...input
}: TextInputProps & { label: string; onChangeText: (text: string) => void }) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <TextInput
      allowFontScaling={false}
      accessibilityLabel={label}
      placeholder={`请输入${label}`}
      placeholderTextColor={colors.content}
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="off"
      {...input}
      onChangeText={text => onChangeText(text.replace(/\W/g, ''))}
      style={styles.input}
    />
    {children}
  </View>
);

/**
 * The input style serves both the account text and the text fields, so the three rows line up;
 * padding 0 takes away the inner space Android gives a TextInput. The eye's padding widens the
 * area to press, and its negative margin moves the icon back to the row's edge.
 */
const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  label: { width: 84, fontSize: 15 },
  input: { flex: 1, minWidth: 0, padding: 0, fontSize: 15, color: colors.font },
  ...px2dp({
    row: {
      height: 108,
      marginHorizontal: 30,
      flexDirection: 'row',
      alignItems: 'center',
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: colors.colorCBAA6B,
    },
    eye: { padding: 20, marginRight: -20 },
    submit: { height: 88, marginTop: 80, marginHorizontal: 30, borderRadius: 44, backgroundColor: colors.colorCBAA6B },
  }),
});
