/*
 * Loads the couriers and lets the user pick one, which goes back to the opener through the
 * `selectCoupon` callback in the route parameters. A single state value drives the view: loading,
 * failed or the list.
 */
import { useCallback, useEffect, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { useScreen } from '~/core/useScreen';
import { LoadingView } from '~/feedback/LoadingView';
import { Toast } from '~/feedback/Toast';
import { type ExpressCompany, o2oRefundService } from '~/services/o2oRefundService';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/** `selectCoupon` gets the chosen company. */
type Params = { selectCoupon?: (company: ExpressCompany) => void } | undefined;

/** Who carries a return. */
export default function SystemExpress({ route }: ScreenProps<{ SystemExpress: Params }, 'SystemExpress'>) {
  const screen = useScreen();
  // Undefined means still loading, `'failed'` shows the retry view, and an array, even an empty
  // one, shows the list.
  const [companies, setCompanies] = useState<ExpressCompany[] | 'failed'>();
  // Also serves as the retry. The state isn't reset first, so the error view stays until the new
  // answer replaces it.
  const load = useCallback(
    () =>
      o2oRefundService.o2oSystemExpress().then(setCompanies, error => {
        Toast.errorHandle(error);
        setCompanies('failed');
      }),
    [],
  );
  // `void` drops the promise, since React takes an effect's return value for a cleanup function.
  useEffect(() => void load(), [load]);
  // The callback runs before the screen closes, so the opener has the company when it shows again.
  // Without parameters or callback the choice just closes the screen.
  const choose = (company: ExpressCompany) => {
    route.params?.selectCoupon?.(company);
    screen.close();
  };
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <Header title="选择物流公司" containerStyle={styles.header} />
      {companies === undefined ? (
        <LoadingView.Default />
      ) : companies === 'failed' ? (
        <NetError doRefresh={load} />
      ) : (
        <FlatList
          data={companies}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => (
            <Touchable accessibilityRole="button" onPress={() => choose(item)} containerStyle={styles.row}>
              <Text numberOfLines={1} style={styles.name}>
                {item.title}
              </Text>
            </Touchable>
          )}
        />
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  header: { backgroundColor: colors.elbg },
  row: {
    height: 45,
    paddingHorizontal: 15,
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.lineTip,
  },
  name: { fontSize: 14 },
});
