import { ActivityIndicator, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

interface SectionWaitProps {
  hasFailed: boolean;
  onRetry: () => unknown;
  /** Its room, the same for the wait and the retry. */
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** In a part of a page whose first answer isn't here yet, or never came. */
export const SectionWait = ({ hasFailed, onRetry, style, textStyle }: SectionWaitProps) =>
  hasFailed ? (
    <Touchable accessibilityRole="button" onPress={() => void onRetry()} containerStyle={[styles.box, style]}>
      <Text style={textStyle}>加载失败，点击重试</Text>
    </Touchable>
  ) : (
    <ActivityIndicator color={colors.theme} accessibilityLabel="加载中" style={[styles.box, style]} />
  );

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } });
