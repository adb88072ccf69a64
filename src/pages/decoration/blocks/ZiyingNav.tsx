import { ZyPopoverMenu } from '~/pages/mall/ZyPopoverMenu';
import type { BlockProps } from './blockTypes';
import type { LinkRecord } from './LinkImage';
import { LinkImage } from './LinkImage';
import { openSearch, SearchRow, searchKinds, useRowIcon } from './SearchRow';

/** The head of a mall page. The menu button and the search kinds stand last; up to two link icons before them. */
export function ZiyingNav({ config }: BlockProps) {
  const count = config.length;
  const iconStyle = useRowIcon();
  const icon = (place: number) => <LinkImage info={config[place]?.config} style={iconStyle} />;
  const menu = config[count - 2]?.config as LinkRecord | undefined;
  return (
    <SearchRow
      onSearch={() => openSearch(searchKinds(config), 3)}
      left={count >= 4 && icon(1)}
      right={
        <>
          {count >= 5 && icon(2)}
          {count >= 3 && <ZyPopoverMenu info={{ image: menu?.image }} style={iconStyle} />}
        </>
      }
    />
  );
}
