/*
 * Draws a small tab that opens the rules page and hands it the rule text it was given.
 */
import { StyleSheet } from 'react-native';
import { usePressGuard } from '~/component/buttons/BounceButton';
import { navigationService } from '~/core/navigationService';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/** At the edge of a banner, the way to the rules of the group-buy. */
export function RuleTab({ rule }: { rule: string }) {
  const open = usePressGuard(1000, () => navigationService.goToRoute('ZYluckRule', { rule }));
  return (
    <Touchable accessibilityRole="button" onPress={open} containerStyle={styles.tab}>
      <Text style={styles.text}>活动规则</Text>
    </Touchable>
  );
}

/**
 * Placed absolutely, so it has to sit inside the banner's own view: 40% is measured from that
 * parent's height. Only the left corners are rounded, as the right side touches the edge.
 */
const styles = StyleSheet.create({
  tab: {
    position: 'absolute',
    top: '40%',
    right: 0,
    paddingVertical: 8,
    paddingLeft: 12,
    paddingRight: 8,
    borderTopLeftRadius: 18,
    borderBottomLeftRadius: 18,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  text: { fontSize: 12, color: '#fff' },
});
