/*
 * Draws the two privacy switches from a PrivacyStore that lives as long as the page. The store
 * loads on mount; a switch calls flip, and the observer redraws from shown.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { ListItem } from '~/component/rows/ListItem';
import { Header } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { LoadingView } from '~/feedback/LoadingView';
import { colors } from '~/theme/colors';
import { PrivacyStore } from './PrivacyStore';

/**
 * The names are keys of the store's shown and go back to flip unchanged; as const keeps them
 * literal types, so a misspelt one fails to compile.
 */
const rows = [
  ['mobile_superior_visible', '手机号对上下级可见'],
  ['wechat_superior_visible', '微信号对上下级可见'],
] as const;

export default observer(function PrivacyPage() {
  const [store] = useState(() => new PrivacyStore());
  useEffect(() => void store.load(), [store]);
  // Until shown is there, either the loading view or the retry view appears. load clears hasFailed
  // first, so a retry brings the loading view back.
  const { shown, hasFailed } = store;
  return (
    <SafeAreaView>
      <Header title="隐私设置" containerStyle={styles.header} />
      {shown
        ? rows.map(([name, title]) => (
            <ListItem key={name} title={title} Switchvalue={shown[name]} onSwitchChange={() => void store.flip(name)} />
          ))
        : !hasFailed && <LoadingView.Default />}
      {hasFailed && <NetError doRefresh={() => void store.load()} />}
    </SafeAreaView>
  );
});

const styles = StyleSheet.create({ header: { backgroundColor: colors.elbg } });
