/*
 * Draws the dashboard's blocks: the figure grids and a section of menu entries. Both components
 * take data already prepared by shopDashboardMenus and hold no state, so what a role may see is
 * settled before it gets here. A press on a figure goes straight to the trends page, while a press
 * on an entry passes through open, which may answer with a toast instead of a screen.
 */
import { StyleSheet, View } from 'react-native';
import { CountBadge, countText } from '~/component/views/CountBadge';
import { navigationService } from '~/core/navigationService';
import { Toast } from '~/feedback/Toast';
import { shopStore } from '~/stores/shopStore';
import { colors } from '~/theme/colors';
import { labelSize } from '~/theme/labelSize';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { MenuIcon } from './MenuIcon';
import type { DashboardEntry, DashboardSection, figureGrids } from './shopDashboardMenus';

/** The shop's business in numbers; each leads to the trends behind it. */
export const FigureBlock = ({ grids }: { grids: ReturnType<typeof figureGrids> }) =>
  grids.length > 0 && (
    <View style={styles.block}>
      <Text style={styles.heading}>经营数据</Text>
      {grids.map((grid, index) => (
        <View key={grid[0]?.[0]} style={[styles.grid, index > 0 && styles.line]}>
          {grid.map(([title, value]) => (
            <Touchable
              key={title}
              accessibilityRole="button"
              onPress={() => navigationService.goToRoute('ShopDataPage')}
              containerStyle={styles.figure}
            >
              <Text numberOfLines={1} style={styles.figureTitle}>
                {title}
              </Text>
              <Text numberOfLines={1} adjustsFontSizeToFit style={styles.figureValue}>
                {value}
              </Text>
            </Touchable>
          ))}
        </View>
      ))}
    </View>
  );

/**
 * Refusal is tested first, so a closed entry neither switches the shop store nor navigates. The
 * entry itself stays drawn and pressable, and the toast tells the merchant why nothing opens.
 */
function open({ refusal, route, params }: DashboardEntry) {
  if (refusal) return Toast.show(refusal);
  // The demand tasks then ask the merchant server.
  if (route === 'DemandList' || route === 'PlatformDemandList') shopStore.changeShopTask(true);
  // Comes after the store switch, so that the demand screens are opened with the flag already
  // requested. Entries without params pass undefined.
  navigationService.goToRoute(route, params);
}

/**
 * Entry titles serve as keys and must therefore differ within one section. A missing badge counts
 * as 0, which hides the CountBadge just as a real zero does.
 */
export const MenuBlock = ({ section: { title, entries } }: { section: DashboardSection }) => (
  <View style={styles.block}>
    <Text style={styles.heading}>{title}</Text>
    <View style={styles.grid}>
      {entries.map(entry => (
        <Touchable
          key={entry.title}
          accessibilityRole="button"
          accessibilityLabel={entry.title}
          onPress={() => open(entry)}
          containerStyle={styles.entry}
        >
          <View>
            <MenuIcon name={entry.icon} size={26} />
            <CountBadge isShow={Boolean(entry.badge)} text={countText(entry.badge ?? 0)} />
          </View>
          <Text numberOfLines={1} style={styles.entryTitle}>
            {entry.title}
          </Text>
        </Touchable>
      ))}
    </View>
  </View>
);

/**
 * The widths set the columns, and flexWrap breaks the rows: 33.33% puts three figures in a row, so
 * six fill two rows, and 25% puts four menu entries in a row.
 */
const styles = StyleSheet.create({
  block: { marginTop: 12, paddingVertical: 14, borderRadius: 10, backgroundColor: colors.elbg },
  heading: { marginHorizontal: 14, fontSize: 15, fontWeight: 'bold' },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  line: { marginTop: 12, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.lineTip },
  figure: { width: '33.33%', marginTop: 14, paddingHorizontal: 3, alignItems: 'center' },
  figureTitle: { fontSize: labelSize(11), color: colors.content },
  figureValue: { marginTop: 6, fontSize: labelSize(16), fontWeight: 'bold' },
  entry: { width: '25%', marginTop: 16, alignItems: 'center' },
  entryTitle: { marginTop: 8, fontSize: labelSize(12) },
});
