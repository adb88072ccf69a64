import { StyleSheet } from 'react-native';
import { navigationService } from '~/core/navigationService';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/** The way to the developer pages, at the edge of a tab page; shown only against the sandbox server. */
export const SandboxLinks = () => (
  <Touchable accessibilityRole="button" onPress={() => navigationService.goToRoute('gallery')} containerStyle={styles.mark}>
    <Text style={styles.text}>组件展示</Text>
  </Touchable>
);

const styles = StyleSheet.create(
  px2dp({
    mark: {
      position: 'absolute',
      left: 0,
      bottom: 20,
      paddingHorizontal: 12,
      paddingVertical: 8,
      borderTopRightRadius: 16,
      borderBottomRightRadius: 16,
      backgroundColor: 'rgba(0,0,0,0.3)',
    },
    text: { color: '#fff', fontSize: 10 },
  }),
);
