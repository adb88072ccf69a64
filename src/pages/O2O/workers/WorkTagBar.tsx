/*
 * Draws a row of tags with a button that opens a panel listing the same tags in a grid. The caller
 * owns the selection: `index` comes in as a prop, and a choice from either place goes out through
 * `onChange` as a place in `tags`. The only state here is whether the panel is open. The row and
 * the grid therefore mark the new tag only once the caller passes the new `index` back.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Image } from '~/component/image/Image';
import { ScrollTabBar, type TabRenderInfo } from '~/component/tabs/ScrollTabBar';
import { SlideDownPanel } from '~/component/views/SlideDownPanel';
import type { WorkerTag } from '~/services/nearbyWorkerService';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';

interface WorkTagBarProps {
  tags: readonly WorkerTag[];
  /**
   * A place in `tags`, counted from 0, and not a tag's `id`: with 2 the third tag is marked.
   */
  index: number;
  onChange: (index: number) => void;
}

/** The kinds of work in a row, and all of them in a panel that covers it. */
export function WorkTagBar({ tags, index, onChange }: WorkTagBarProps) {
  const [isOpen, setOpen] = useState(false);
  // The early return stands after `useState`, because hooks must run in the same order on every
  // render. A list that is empty at first and filled later would otherwise change the number of
  // hooks.
  if (tags.length === 0) return null;
  const close = () => setOpen(false);
  return (
    <>
      <View style={styles.bar}>
        <ScrollTabBar data={tags} initPage={index} stopPosition="center" onChange={onChange} renderItem={drawTab} style={styles.tabs} />
        <Touchable accessibilityRole="button" accessibilityLabel="全部分类" onPress={() => setOpen(!isOpen)} containerStyle={styles.more}>
          <Image source={Images.search_more} style={styles.moreIcon} />
        </Touchable>
      </View>
      {isOpen && (
        <SlideDownPanel dim="transparent" onBack={close} onBackdrop={close} style={styles.panel}>
          <WorkTagList
            tags={tags}
            index={index}
            onItem={item => {
              // The panel closes on every choice, even of the tag already chosen, since nothing
              // here compares `item` with `index`. The caller gets the call in that case too.
              close();
              onChange(item);
            }}
          />
        </SlideDownPanel>
      )}
    </>
  );
}

/**
 * Defined outside the component, so `renderItem` stays the same function from render to render. It
 * may use `styles`, declared further down, because it runs only when something is drawn, after the
 * module has loaded.
 */
const drawTab = ({ item, isActive, onPress }: TabRenderInfo<WorkerTag>) => (
  <Touchable accessibilityRole="tab" aria-selected={isActive} onPress={onPress} containerStyle={styles.tab}>
    <Text style={[styles.name, isActive && styles.activeName]}>{item.name}</Text>
    {isActive && <View style={styles.line} />}
  </Touchable>
);

/**
 * Reports the place of the pressed tag and not its id, so that its answers fit `onChange` of the
 * bar. Cells are a quarter of the width, which puts four in a row: nine tags make rows of four,
 * four and one.
 */
const WorkTagList = ({ tags, index, onItem }: { tags: readonly WorkerTag[]; index: number; onItem: (index: number) => void }) => (
  <ScrollView contentContainerStyle={styles.grid}>
    {tags.map((tag, place) => (
      <View key={tag.id} style={styles.cellSpace}>
        <Touchable
          accessibilityRole="button"
          onPress={() => onItem(place)}
          containerStyle={[styles.cell, place === index && styles.chosenCell]}
        >
          <Text numberOfLines={1} style={[styles.cellName, place === index && styles.chosenName]}>
            {tag.name}
          </Text>
        </Touchable>
      </View>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  bar: { height: 44, flexDirection: 'row', alignItems: 'center', backgroundColor: colors.elbg },
  tabs: { height: 44 },
  tab: { height: 44, paddingHorizontal: 14, justifyContent: 'center' },
  name: { fontSize: 14, color: '#878787' },
  activeName: { color: '#F09128' },
  line: { position: 'absolute', left: 14, right: 14, bottom: 6, height: 1, backgroundColor: '#EF8F27' },
  more: { height: 44, paddingHorizontal: 12, justifyContent: 'center' },
  moreIcon: { width: 20, height: 20 },
  panel: { height: 200, boxShadow: '0 4px 8px rgba(0,0,0,0.12)' },
  grid: { padding: 10, flexDirection: 'row', flexWrap: 'wrap' },
  cellSpace: { width: '25%', padding: 6 },
  cell: { height: 40, paddingHorizontal: 4, borderWidth: 1, borderRadius: 4, borderColor: '#9A9A9A', justifyContent: 'center' },
  chosenCell: { borderColor: '#F89168' },
  cellName: { fontSize: 13, color: '#9A9A9A', textAlign: 'center' },
  chosenName: { color: '#EF5837' },
});
