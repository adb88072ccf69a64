import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CategoryColumnHandle } from '~/component/category/CategoryColumn';
import { CategoryFrame } from '~/component/category/CategoryFrame';
import { mallSortKeys, SortTabs } from '~/component/category/SortTabs';
import { Image } from '~/component/image/Image';
import { SimpleHeader } from '~/component/views/HeaderBar';
import { NetError } from '~/component/views/NetError';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import type { CategoryEntry } from '~/services/goodsTypes';
import { makerGoodSearchApi } from '~/services/makerGoodSearchApi';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { px2dp } from '~/theme/px2dp';
import { Text } from '~/theme/Text';
import { Touchable } from '~/theme/Touchable';
import { newest } from '~/utils/newest';
import { CategoryGoodsList } from './CategoryGoodsList';

const fetchBelow = (pid: CategoryEntry['id']) => makerGoodSearchApi.fetchSorts({ pid: pid ?? '', is_existence: '1' });

/** The mall's categories in two levels, as the server sends them. */
function useCategories() {
  const [category, setCategory] = useState<CategoryEntry[]>();
  const [isFailed, setFailed] = useState(false);
  const [twoCategory, setTwoCategory] = useState<CategoryEntry[]>([]);
  const [turn] = useState(newest);

  /** All goods of a category can be shown before its parts are known. */
  const openFirst = useCallback(
    async ({ id }: CategoryEntry) => {
      const isNewest = turn();
      const all = { id, name: '全部', parent_id: id };
      setTwoCategory([all]);
      try {
        const parts = await fetchBelow(id);
        if (isNewest()) setTwoCategory([all, ...parts]);
      } catch (error) {
        if (isNewest()) Toast.errorHandle(error);
      }
    },
    [turn],
  );
  const load = useCallback(async () => {
    setFailed(false);
    try {
      const list = await fetchBelow('0');
      setCategory(list);
      if (list[0]) void openFirst(list[0]);
    } catch (error) {
      setFailed(true);
      Toast.errorHandle(error);
    }
  }, [openFirst]);
  useEffect(() => void load(), [load]);
  return { category, twoCategory, isFailed, load, openFirst };
}

/** The self-run mall by categories, as a screen of its own or in a tab. */
export default function SortPage({ isTab = false }: { isTab?: boolean }) {
  const screen = useScreen();
  const { category = [], twoCategory, isFailed, load, openFirst } = useCategories();
  const [second, setSecond] = useState(0);
  const [sort, setSort] = useState<number | ''>('');
  const column = useRef<CategoryColumnHandle>(null);

  const changeFirst = (index: number) => {
    const chosen = category[index];
    if (!chosen) return;
    column.current?.changeIndex(0);
    void openFirst(chosen);
  };
  const shown = twoCategory[second] ?? twoCategory[0];
  return (
    <SafeAreaView contentBg={colors.elbg}>
      <SimpleHeader
        containerStyle={styles.header}
        leftComponent={
          isTab ? null : (
            <Touchable accessibilityRole="button" accessibilityLabel="返回" onPress={() => screen.close()} containerStyle={styles.back}>
              <Image source={Images.left_searchArrow} style={styles.arrow} />
            </Touchable>
          )
        }
        centerComponent={
          <Touchable
            accessibilityRole="button"
            onPress={() => navigationService.goToRoute('GoodSearchPage')}
            containerStyle={[styles.box, !isTab && styles.besideArrow]}
          >
            <Image source={Images.fans_search_gray} style={styles.glass} />
            <Text numberOfLines={1} style={styles.hint}>
              粘贴宝贝标题/输入关键字搜索
            </Text>
          </Touchable>
        }
      />
      {isFailed ? (
        <View style={styles.failed}>
          <NetError doRefresh={load} />
        </View>
      ) : (
        <CategoryFrame data={category} second={twoCategory} changeFirst={changeFirst} changeSecond={setSecond} columnRef={column}>
          <SortTabs keys={mallSortKeys} changeSort={setSort} />
          {shown?.id !== undefined && <CategoryGoodsList id={shown.id} sort={sort} />}
        </CategoryFrame>
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  // In place of `hitSlop`, which a browser does not know.
  back: { margin: -15, padding: 15 },
  arrow: { width: 22, height: 22, marginLeft: -6 },
  hint: { flexShrink: 1, marginLeft: 8, fontSize: 13, color: colors.searchTipColor },
  failed: { flex: 1, justifyContent: 'center' },
  ...px2dp({
    header: { height: 72, justifyContent: 'center', backgroundColor: colors.elbg },
    box: {
      height: 60,
      paddingHorizontal: 24,
      borderRadius: 30,
      flexDirection: 'row',
      alignItems: 'center',
      backgroundColor: colors.minebg,
    },
    besideArrow: { marginLeft: 20 },
    glass: { width: 28, height: 28 },
  }),
});
