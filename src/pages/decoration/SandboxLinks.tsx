import { StyleSheet, View } from 'react-native';
import { Button } from '~/component/buttons/Button';
import { navigationService } from '~/navigation/navigationService';
import { px2dp } from '~/theme/px2dp';

/** The way to the developer pages; shown only against the sandbox server. */
export const SandboxLinks = () => (
  <View style={styles.box}>
    <Button text="组件展示" onPress={() => navigationService.goToRoute('gallery')} />
  </View>
);

const styles = StyleSheet.create(px2dp({ box: { padding: 30 } }));
