/*
 * A form with a single controlled field. The typed text lives in the component's own state and
 * goes nowhere else, so it is gone once the screen is unmounted.
 */
import { useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { Button } from '~/component/buttons/Button';
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { colors } from '~/theme/colors';
import { px2dp } from '~/theme/px2dp';

/** Takes the number of an order that the server has not found by itself. There is no request for it yet. */
export default function RetrieveOrder() {
  // Kept as a string: above 2^53 a JavaScript number can no longer hold each digit of a long order
  // number, and leading zeros would be lost.
  const [number, setNumber] = useState('');
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <Header title="找回订单" containerStyle={styles.white} />
      <TextInput
        value={number}
        onChangeText={setNumber}
        placeholder="请输入您的淘宝/天猫订单号"
        placeholderTextColor={colors.content}
        underlineColorAndroid="transparent"
        allowFontScaling={false}
        style={styles.input}
      />
      <Button text="确认" textStyle={styles.label} style={styles.button} />
    </SafeAreaView>
  );
}

/**
 * The button's radius of 44 is half its height of 88, which rounds its ends fully; change the two
 * together.
 */
const styles = StyleSheet.create({
  label: { color: '#fff' },
  white: { backgroundColor: colors.elbg },
  ...px2dp({
    input: {
      height: 90,
      margin: 40,
      padding: 0,
      borderBottomWidth: 1,
      borderBottomColor: colors.divider,
      fontSize: 15,
      color: colors.font,
    },
    button: { marginHorizontal: 40, height: 88, borderRadius: 44, backgroundColor: colors.theme },
  }),
});
