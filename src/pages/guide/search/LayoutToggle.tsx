import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { PlainImage } from '~/component/image/PlainImage';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Touchable } from '~/theme/Touchable';

/** Switches a list between one and two goods in a row. */
export function LayoutToggle({ onChange }: { onChange: (on: boolean) => void }) {
  const [on, setOn] = useState(false);
  const toggle = () => {
    setOn(!on);
    onChange(!on);
  };
  return (
    <Touchable accessibilityRole="button" accessibilityLabel={on ? '每行一件' : '每行两件'} onPress={toggle} containerStyle={styles.button}>
      <PlainImage source={on ? Images.sou_s1 : Images.sou_s2} style={styles.icon} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  // In place of `hitSlop`, which a browser does not know.
  button: { padding: 10 },
  ...px2dp({ icon: { width: 30, height: 30 } }),
});
