import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { Platform, StyleSheet } from 'react-native';
import { AuthPageName } from '~/config/pageNames';
import { navigationService } from '~/core/navigationService';
import { colors } from '~/theme/colors';
import { ToviIcon } from '~/theme/icons/ToviIcon';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/** On the first screen of the stack it leaves the sign-in without signing in. */
function BackButton() {
  const navigation = useNavigation();
  // A second tap comes while the screen still slides out, and would close the one below it.
  const back = () => {
    if (!navigation.isFocused()) return;
    if (navigation.canGoBack()) navigation.goBack();
    else navigationService.resetDefault();
  };
  return (
    <Touchable accessibilityRole="button" accessibilityLabel="返回" hitSlop={12} onPress={back} containerStyle={styles.back}>
      <ToviIcon name="back" size={20} />
    </Touchable>
  );
}

export function RegisterButton() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  return (
    <Touchable
      accessibilityRole="link"
      hitSlop={12}
      onPress={() => navigation.navigate(AuthPageName.SignUp)}
      containerStyle={styles.register}
    >
      <Text style={styles.registerText}>注册</Text>
    </Touchable>
  );
}

/** The header of all sign-in screens. */
export const signInHeader: NativeStackNavigationOptions = {
  headerShown: true,
  headerShadowVisible: false,
  headerBackVisible: false,
  headerStyle: { backgroundColor: colors.elbg },
  headerTitleStyle: { fontSize: 17, fontWeight: 'normal', color: colors.font },
  headerLeft: () => <BackButton />,
};

export const withRegisterButton: NativeStackNavigationOptions = { headerRight: () => <RegisterButton /> };

// Phones keep the buttons off the window's edge themselves.
const marginHorizontal = Platform.OS === 'web' ? 16 : 0;

const styles = StyleSheet.create({
  back: { width: 44, height: 44, justifyContent: 'center', marginHorizontal },
  register: { height: 44, justifyContent: 'center', marginHorizontal },
  registerText: { fontSize: 15 },
});
