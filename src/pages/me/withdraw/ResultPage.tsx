/*
 * Shows a success or failure message with a button that leads on, and tidies the navigation stack
 * below itself. The route params decide the text, the icon and the button. When popCount is above
 * 1, an effect removes the finished screens underneath, then resets the count so that this happens
 * once.
 */
import { CommonActions, type ParamListBase } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { View } from 'react-native';
import { BorderButton } from '~/component/buttons/Button';
import { Image } from '~/component/image/Image';
import { useScreen } from '~/core/useScreen';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { ConfirmBar, WithdrawPage } from './form/WithdrawPage';
import { withdrawFormStyles as styles } from './form/withdrawFormStyles';

interface ResultPageParams {
  title?: string;
  result?: boolean;
  message?: string;
  /**
   * Matters only for a failure: 'QiYingReSign' swaps the closing button for one that opens the
   * signing form again.
   */
  type?: 'normal' | 'QiYingReSign';
  /** How many screens are done with, this one included. */
  popCount?: number;
}

interface ResultPageProps {
  navigation: NativeStackNavigationProp<ParamListBase>;
  route: { key: string; params?: ResultPageParams };
}

/** How a withdrawal or a signing ended. */
export default function ResultPage({ navigation, route: { key, params } }: ResultPageProps) {
  // Opened without params, the page counts as a success. With params that lack result, for example
  // only a title, it shows the failure view.
  const { title = '提交结果', result = !params, message = '', type = 'normal', popCount = 1 } = params ?? {};
  const screen = useScreen();

  // The finished forms below go now, so that every way back passes them: the arrow, the phone's key and a swipe.
  useEffect(() => {
    // A count of 1 means this screen alone, so nothing below has to go.
    if (popCount <= 1) return;
    navigation.dispatch(state => {
      const index = state.routes.findIndex(route => route.key === key);
      // With routes [Home, Form, Code, Result] and popCount 3, index is 3 and first is 3 - 3 + 1 =
      // 1, which leaves [Home, Result]. The lower bound of 1 keeps the root screen even if
      // popCount is larger than the stack.
      const first = Math.max(index - popCount + 1, 1);
      const routes = [...state.routes.slice(0, first), ...state.routes.slice(index)];
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
    });
    // Without this, a later run of the effect would remove further screens.
    navigation.setParams({ popCount: 1 });
  }, [navigation, key, popCount]);

  const leave = () => screen.close();
  return (
    <WithdrawPage title={title}>
      {result === true ? (
        <View style={styles.result}>
          <Image source={Images.dq_success} style={styles.resultIcon} />
          <Text style={styles.resultText}>{message}</Text>
          <ConfirmBar title="确定" onPress={leave} style={styles.resultButton} />
        </View>
      ) : (
        <View style={styles.result}>
          <Image source={Images.dq_fail} style={styles.resultIcon} />
          <Text style={styles.resultText}>抱歉，{title}</Text>
          <Text style={styles.resultReason}>{message}</Text>
          {type === 'QiYingReSign' ? (
            <BorderButton
              text="重新签约"
              onPress={() => screen.replace('QiYingUploadInfo', { pageType: 'add' })}
              style={styles.resultButton}
              borderRadius={20}
            />
          ) : (
            <BorderButton text="确定" onPress={leave} style={styles.resultButton} borderRadius={20} />
          )}
        </View>
      )}
    </WithdrawPage>
  );
}
