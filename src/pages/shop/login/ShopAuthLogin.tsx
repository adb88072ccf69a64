/*
 * Signs a merchant in by text message or by password. If the route says that the user owns a shop,
 * a question comes first and the forms wait until it is answered. Both ways end in finishLogin,
 * but the text message first yields a list of shops, which may call for a choice on OtoShopList. A
 * change of the merchant session renews the forms.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ShopDialog } from '~/component/dialog/ShopDialog';
import { goHome } from '~/component/PopoverMenu';
import { LinedTabBar } from '~/component/tabs/LinedTabBar';
import { ShopHeader } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { noop } from '~/config/constants';
import { appStore } from '~/core/appStore';
import { merchantSession } from '~/core/merchantSession';
import { navigationService } from '~/core/navigationService';
import type { ScreenProps } from '~/core/routeTypes';
import { Loading } from '~/feedback/Loading';
import { Toast } from '~/feedback/Toast';
import { useAnswer } from '~/feedback/useAnswer';
import { useBackKey } from '~/feedback/useBackKey';
import type { FieldValues } from '~/pages/account/form/fieldRules';
import { LoginForm } from '~/pages/account/form/LoginForm';
import { userStore } from '~/stores/userStore';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { finishLogin } from './finishLogin';
import { shopLoginService } from './shopLoginService';

/** `isOtoShop`: the app's user is known to own a shop. */
type Params = { ShopAuthLogin: { isOtoShop?: boolean } | undefined };

/**
 * The order matters: way is an index into this list, and 0 shows the text-message form.
 */
const ways = ['手机号码登录', '账户密码登录'];

/** Where a merchant signs in to the back-office, apart from the app's own sign-in. */
export default observer(function ShopAuthLogin({ route }: ScreenProps<Params, 'ShopAuthLogin'>) {
  const answer = useAnswer();
  const [way, setWay] = useState(0);
  // What stands in the phone form at first; nothing while the user is asked whether to take their own number.
  const [mobile, setMobile] = useState(route.params?.isOtoShop ? undefined : '');
  // The screen stays below the dashboard and must not keep what was typed, wherever the shop was chosen.
  const [sessions, setSessions] = useState(0);
  // The count is part of each form's key, so a change of session mounts a new form with its
  // initial values. The effect returns what onChange gives, as its cleanup.
  useEffect(() => merchantSession.onChange(() => setSessions(count => count + 1)), []);
  // setMobile keeps its identity between renders, so the effect inside doesn't ask again each
  // time. The first string it sets ends the offer and shows the forms.
  useOwnNumber(mobile === undefined, setMobile);
  // The title names the business as the app's user knows it.
  useEffect(() => void (appStore.token && userStore.known().catch(noop)), []);
  // Returning true marks the key as handled, so the default way back isn't taken as well.
  useBackKey(() => {
    goHome();
    return true;
  });

  // One shop is signed in to at once, within the same request. With [A] the result has a login,
  // with [A, B] only the shops, and with [] neither a shop nor a login.
  const bySms = async ({ mobile, sms_code }: FieldValues) => {
    const shops = await shopLoginService.doLoginBySms({ mobile, sms_code });
    const [shop, another] = shops;
    const login = shop && !another ? await shopLoginService.doLoginByShop({ uid: shop.user_id }) : undefined;
    return { shops, login };
  };
  const loginBySms = (values: FieldValues) =>
    answer(
      () => bySms(values),
      ({ shops, login }) => {
        // login must be tested first, because a single shop also makes shops.length greater than 0
        // and would otherwise lead to the list.
        if (login) finishLogin(login);
        else if (shops.length > 0) navigationService.goToRoute('OtoShopList', { shopList: shops });
        else Toast.show('您当前没有可用的店铺');
      },
    );
  const loginByPassword = ({ username, password }: FieldValues) =>
    answer(() => shopLoginService.doLoginByPwd({ username, password }), finishLogin);

  return (
    <SafeAreaView contentBg={colors.elbg}>
      <ShopHeader onBack={goHome} containerStyle={styles.white} />
      {mobile !== undefined && (
        <>
          <Text style={styles.title}>{userStore.userinfo.business_name.o2o_order_name}商户登录</Text>
          <LinedTabBar tabs={ways} active={way} onChange={setWay} />
          {way === 0 ? (
            <LoginForm
              key={`sms${sessions}`}
              fields={['mobile', 'sms_code']}
              fieldsValue={[mobile, '']}
              smsType="log_in"
              onSubmit={loginBySms}
            />
          ) : (
            <LoginForm key={`password${sessions}`} fields={['username', 'password']} onSubmit={loginByPassword} />
          )}
        </>
      )}
    </SafeAreaView>
  );
});

/** Offers the number of the app's own user. */
function useOwnNumber(isOffered: boolean, start: (mobile: string) => void) {
  // Once start has set a number, isOffered turns false: the cleanup destroys the question and the
  // next run returns early.
  useEffect(() => {
    if (!isOffered) return;
    // A failed lookup counts as no number, so the form still appears, only empty. Without that
    // catch, mobile would stay undefined and the screen without a form.
    const take = async () => {
      Loading.show();
      const user = await userStore.known().catch(() => undefined);
      Loading.hide();
      start(user?.user.mobile ?? '');
    };
    const question = ShopDialog.confirm({
      title: '',
      contentText: '已为你检测当前手机号存在店铺信息，是否使用该手机号进行登录？',
      confirmText: '确认登录',
      isNeed: true,
      // Declining must also call start, as the empty string is what lets the forms appear.
      cancelPress: () => start(''),
      confirmPress: () => void take(),
    });
    // Leaving the screen with the question open removes it too.
    return question.destroy;
  }, [isOffered, start]);
}

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  title: { marginHorizontal: 30, marginVertical: 24, fontSize: 24, fontWeight: 'bold' },
});
