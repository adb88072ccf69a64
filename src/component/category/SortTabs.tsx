import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '~/theme/colors';
import { ControlIcon } from '~/theme/icons/ControlIcon';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

type Direction = 'up' | 'down';
type TurningTab = '销量' | '价格';

/** What each tab sends: `first` is the caret that its first tap lights; further taps alternate. */
export type SortKeys<Key> = Record<TurningTab, Record<Direction, Key> & { first: Direction }> & { 综合: Key };

/** The sort keys of a goods block. */
export const blockSortKeys: SortKeys<string> = {
  综合: '',
  销量: { up: 'total_sales_asc', down: 'total_sales_des', first: 'down' },
  价格: { up: 'price_asc', down: 'price_des', first: 'up' },
};

/** The sort codes of the mall's goods. */
export const mallSortKeys: SortKeys<number> = {
  综合: 0,
  销量: { up: 10, down: 11, first: 'up' },
  价格: { up: 20, down: 21, first: 'up' },
};

export interface SortTabsProps<Key> {
  /** Sales and price are offered when an option bears their name, and when no list is given. */
  sortList?: unknown;
  keys: SortKeys<Key>;
  changeSort: (key: Key) => void;
  /** Of carets that stay lit when another tab is chosen. Then no name stands out. */
  lastingColor?: string;
  /** After the tabs. */
  children?: ReactNode;
}

/** "综合", "销量" and "价格". The latter two each remember their own direction. */
export function SortTabs<Key>({ sortList, keys, changeSort, lastingColor, children }: SortTabsProps<Key>) {
  const [active, setActive] = useState<'综合' | TurningTab>('综合');
  const [directions, setDirections] = useState<Partial<Record<TurningTab, Direction>>>({});
  const isOffered = (name: TurningTab) => !Array.isArray(sortList) || sortList.some(option => option?.name === name);

  const turn = (name: TurningTab) => {
    const last = directions[name];
    const direction = last ? (last === 'up' ? 'down' : 'up') : keys[name].first;
    setActive(name);
    setDirections({ ...directions, [name]: direction });
    changeSort(keys[name][direction]);
  };
  const sortAsUsual = () => {
    setActive('综合');
    changeSort(keys.综合);
  };

  return (
    <View style={styles.bar}>
      <Tab name="综合" isActive={!lastingColor && active === '综合'} onPress={sortAsUsual} />
      {(['销量', '价格'] as const).filter(isOffered).map(name => (
        <Tab
          key={name}
          name={name}
          isActive={!lastingColor && active === name}
          onPress={() => turn(name)}
          lit={(lastingColor || active === name ? directions[name] : undefined) ?? 'none'}
          litColor={lastingColor}
        />
      ))}
      {children}
    </View>
  );
}

interface TabProps {
  name: string;
  isActive: boolean;
  onPress: () => void;
  /** The caret in colour; without it there are no carets. */
  lit?: Direction | 'none';
  litColor?: string;
}

const Tab = ({ name, isActive, onPress, lit, litColor = colors.theme }: TabProps) => (
  <Touchable accessibilityRole="button" aria-selected={isActive} onPress={onPress} containerStyle={styles.tab}>
    <Text style={[styles.name, isActive && styles.active]}>{name}</Text>
    {lit && (
      <View style={styles.carets}>
        {(['up', 'down'] as const).map(direction => (
          <ControlIcon
            key={direction}
            name={`caret-${direction}`}
            size={14}
            color={lit === direction ? litColor : '#bcbcbc'}
            style={styles.caret}
          />
        ))}
      </View>
    )}
  </Touchable>
);

const styles = StyleSheet.create({
  ...px2dp({
    bar: { height: 82, flexDirection: 'row', backgroundColor: colors.elbg },
    carets: { marginLeft: 6 },
  }),
  tab: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: 14 },
  active: { color: colors.theme },
  // The glyphs fill only the middle of their line.
  caret: { height: 8, lineHeight: 8 },
});
