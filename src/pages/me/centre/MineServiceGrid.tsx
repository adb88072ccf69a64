/*
 * Shows the service entries from the user's data in a card, either as a grid of icons or as a list
 * of rows with arrows. Both forms go through the same loop and differ in styles and the arrow
 * alone. A press goes to open, which picks the way to the target by the entry's location.
 */
import { StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { Card } from '~/component/views/Card';
import { ZyPageName } from '~/config/pageNames';
import { settings } from '~/config/settings';
import { navigationService } from '~/core/navigationService';
import { enterRouter } from '~/links/enterRouter';
import { openCustomerService } from '~/links/openCustomerService';
import type { CentreMenuEntry, UserInfo } from '~/services/userCenterTypes';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { labelSize } from '~/theme/labelSize';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

/**
 * The special locations are tested first, because the last branch takes whatever location is left.
 * An entry without a location does nothing.
 */
function open({ location, title }: CentreMenuEntry) {
  if (location === 'CustomerPage') void openCustomerService();
  else if (location === 'MaterialPage') navigationService.openScreen('DayOfTaskPage');
  // Its packages, and the applicant's step, have to be loaded first.
  else if (location === ZyPageName.EnterOne) void enterRouter('oto');
  // Screens that show a page take the link, the others leave it.
  else if (location) navigationService.openLink(location, { title, link: settings.webPages.cinemaMember });
}

/** The services, as a grid or a list. */
export function MineServiceGrid({ data: { tool, menuStyle } }: { data: UserInfo }) {
  // A missing block and one without entries both leave a small gap instead of an empty card with a
  // title.
  if (!tool?.subMenus.length) return <View style={styles.gap} />;
  // The number 2 and the text '2' give the grid, everything else the list.
  const isGrid = Number(menuStyle) === 2;
  // In the list each row but the first has a line above it, so three entries get two lines and
  // none at the ends.
  return (
    <Card title={tool.title} style={styles.card}>
      <View style={isGrid ? styles.grid : styles.list}>
        {tool.subMenus.map((entry, place) => (
          <Touchable
            // biome-ignore lint/suspicious/noArrayIndexKey: nothing else tells two entries apart for sure
            key={place}
            accessibilityRole="button"
            onPress={() => open(entry)}
            containerStyle={isGrid ? styles.cell : [styles.row, place > 0 && styles.line]}
          >
            <Image source={entry.icon} style={styles.icon} />
            <Text numberOfLines={1} style={isGrid ? styles.cellTitle : styles.rowTitle}>
              {entry.title}
            </Text>
            {!isGrid && <Image source={Images.left_Arrow} style={styles.arrow} />}
          </Touchable>
        ))}
      </View>
    </Card>
  );
}

/**
 * A cell's width of 25% puts four in a line and wraps the rest: five entries make one full line
 * and one with a single cell. The negative side margin lets the grid reach a little past the
 * card's padding.
 */
const styles = StyleSheet.create({
  ...px2dp({
    gap: { height: 10 },
    card: { paddingBottom: 10 },
    list: { marginTop: 10 },
    cell: { width: '25%', paddingVertical: 18, alignItems: 'center' },
    row: { height: 110, flexDirection: 'row', alignItems: 'center' },
    icon: { width: 70, height: 70 },
    cellTitle: { marginTop: 12, fontSize: labelSize(12) },
    rowTitle: { flex: 1, marginLeft: 20 },
    arrow: { width: 32, height: 32 },
  }),
  grid: { marginTop: 6, marginHorizontal: -8, flexDirection: 'row', flexWrap: 'wrap' },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.divider },
});
