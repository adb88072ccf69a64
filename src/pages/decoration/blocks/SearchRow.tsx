import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Image } from '~/component/image/Image';
import { QdzPageName } from '~/config/constants';
import type { DecorationProp } from '~/core/appTypes';
import { navigationService } from '~/core/navigationService';
import { statusBarHeight } from '~/host/metrics';
import { colors } from '~/theme/colors';
import { StartImages } from '~/theme/icons/startImages';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { useIsHeadLight } from './headInk';

/** The kinds of search that the search screen offers. They stand in the last item of a search navigation. */
export const searchKinds = (config: DecorationProp[]) => config.at(-1)?.config.searchType ?? [];

export const openSearch = (searchList: unknown, businessType?: number) =>
  navigationService.goToRoute(QdzPageName.Search, businessType ? { searchList, businessType } : { searchList });

interface SearchRowProps {
  placeholder?: string;
  onSearch: () => void;
  left?: ReactNode;
  right?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The search box at the top of a page, which starts below the status bar, between what the page puts beside it. */
export function SearchRow({ placeholder = '粘贴宝贝标题/输入关键字搜索', onSearch, left, right, style }: SearchRowProps) {
  const isOnLight = useIsHeadLight();
  return (
    <View style={[styles.row, { marginTop: statusBarHeight() }, style]}>
      {left}
      <Touchable
        accessibilityRole="search"
        accessibilityLabel={placeholder}
        onPress={onSearch}
        containerStyle={[styles.box, isOnLight && styles.onLight]}
      >
        <Image source={StartImages.head_search} style={styles.glass} />
        <Text numberOfLines={1} style={styles.placeholder}>
          {placeholder}
        </Text>
      </Touchable>
      {right}
    </View>
  );
}

/** Size of the link icons and menu buttons in the row. The operator's are mostly white: a light head puts them on a disc. */
export const useRowIcon = () => (useIsHeadLight() ? styles.shadedIcon : styles.icon);

const icon = { width: 44, height: 44 };
const shade = '#A5A5A5';

const styles = StyleSheet.create(
  px2dp({
    row: { height: 88, paddingHorizontal: 20, flexDirection: 'row', alignItems: 'center', gap: px2dp._px2dp(20) },
    box: {
      flex: 1,
      height: 72,
      paddingHorizontal: 24,
      borderRadius: 36,
      flexDirection: 'row',
      alignItems: 'center',
      backgroundColor: colors.elbg,
    },
    onLight: { backgroundColor: colors.minebg },
    icon: { ...icon },
    shadedIcon: { ...icon, borderRadius: 22, backgroundColor: shade, boxShadow: `0 0 0 5px ${shade}` },
    glass: { width: 32, height: 32, marginRight: 12 },
    placeholder: { flex: 1, fontSize: 13, color: colors.content },
  }),
);
