import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { PictureSource } from '~/component/image/pictureSource';
import { Header } from '~/component/views/HeaderBar';
import type { DecorationProp } from '~/core/appTypes';
import type { JumpLink } from '~/core/jumpTypes';
import type { BlockProps } from './blockTypes';
import { LinkImage, type LinkRecord } from './LinkImage';
import { openSearch, SearchRow, searchKinds, useRowIcon } from './SearchRow';

interface TopNavSearchProps {
  /** The link icons left and right of the search box. */
  data?: (LinkRecord | undefined)[];
  searchList?: unknown;
  needRight?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function TopNavSearch({ data: [left, right] = [{}, {}], searchList, needRight = true, style }: TopNavSearchProps) {
  const icon = useRowIcon();
  return (
    <SearchRow
      onSearch={() => openSearch(searchList)}
      left={left && <LinkImage info={left} style={icon} />}
      right={needRight && right && <LinkImage info={right} style={icon} />}
      style={style}
    />
  );
}

function iconAt(config: DecorationProp[], place: number): LinkRecord | undefined {
  const item = config[place]?.config;
  // A short configuration has its search kinds at this place.
  if (!item || item.searchType) return undefined;
  return { img: item.image as PictureSource, linkConfig: item.function as JumpLink };
}

/** The head of a guide page. By type: two icons, the left icon alone, a plain header, a header with one icon. */
export function TopNav({ config, type = 0 }: BlockProps) {
  const [left, right] = [iconAt(config, 1), iconAt(config, 2)];
  const iconStyle = useRowIcon();
  if (type >= 2) {
    const icon = type === 3 && left ? <LinkImage info={left} style={iconStyle} /> : undefined;
    return <Header title="顶部导航" rightComponent={icon} containerStyle={styles.clear} />;
  }
  return <TopNavSearch data={[left, right]} searchList={searchKinds(config)} needRight={type === 0} style={type === 1 && styles.oneIcon} />;
}

const styles = StyleSheet.create({
  clear: { backgroundColor: 'transparent' },
  oneIcon: { paddingRight: 10 },
});
