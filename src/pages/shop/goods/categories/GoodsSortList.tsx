/*
 * Lists the shop's goods categories and lets a merchant add, edit, enable, disable or delete them,
 * as far as the shop's permissions allow. One paged store feeds the list. Row buttons call back
 * into the screen, which either opens the editor or sends a request. Each of these ways passes
 * along the store's renewal, so that the list can show what changed on the server.
 */
import type { ListRenderItem } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomBar } from '~/component/buttons/BottomBar';
import { ShopDialog } from '~/component/dialog/ShopDialog';
import { PagedList } from '~/component/lists/PagedList';
import { ShopEmptyView } from '~/component/views/EmptyView';
import { ShopHeader } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { navigationService } from '~/core/navigationService';
import { useScreen } from '~/core/useScreen';
import { Toast } from '~/feedback/Toast';
import { useAnswer } from '~/feedback/useAnswer';
import { tellOfChange } from '~/http/tellOfChange';
import { type ShopGoodsCategory, shopGoodsService } from '~/services/shopGoodsService';
import { PagedStore } from '~/stores/PagedStore';
import { shopStore } from '~/stores/shopStore';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';
import { SmallButton } from '../../form/SmallButton';

/**
 * Reached when 30 rows are loaded; the add button is then disabled but stays visible.
 */
const mostCategories = 30;
/**
 * Handed to the editor when adding. The isEdit flag, not this object, tells the editor that the
 * category is new.
 */
const blank: ShopGoodsCategory = { id: '', title: '', weight: '', is_enable: 1 };

/**
 * A page of 100 is larger than the limit of 30 categories, so a shop within the limit fits into
 * the first page.
 */
const categoryStore = () =>
  new PagedStore(1, async page => ({ rows: (await shopGoodsService.goodsCategoryList({ page, page_size: 100 })).list }));

/** The categories that a merchant sorts the shop's goods into. */
export default observer(function GoodsSortList() {
  const screen = useScreen();
  const answer = useAnswer();
  // The function itself is passed, so React calls it once per mounted screen and the store
  // survives later renders.
  const [store] = useState(categoryStore);
  useEffect(() => {
    void store.refresh().then(() => {
      // Closes the screen only when the load failed and no page was ever loaded, as there would be
      // nothing to show.
      if (!store.page && store.state === 'failed') screen.close();
    });
  }, [store, screen]);

  // Without a category it opens the editor for adding. The bottom bar therefore calls it through
  // an arrow function, so that nothing handed to the press handler can be taken for a category.
  const edit = useCallback(
    (category?: ShopGoodsCategory) =>
      navigationService.goToRoute('AddGoodSort', {
        isEdit: category !== undefined,
        category: category ?? blank,
        isEditSave: () => void store.renew(),
      }),
    [store],
  );
  // Takes a function rather than a promise, so the request starts only when the answer helper runs
  // it. The store's renew is handed over detached from its object and must work that way.
  const send = (request: () => Promise<unknown>, success: string) =>
    void answer(
      () => tellOfChange(request(), store.renew),
      () => Toast.show(success),
    );
  // Sends the title and weight unchanged beside the new state, so the edit call gets the same
  // fields here as from the editor.
  const enable = ({ title, weight, id }: ShopGoodsCategory, is_enable: 1 | 2) =>
    send(() => shopGoodsService.goodsCategoryEdit({ is_enable, title, weight, id }), is_enable === 1 ? '已设置为正常' : '已设置为禁用');
  const remove = ({ id }: ShopGoodsCategory) =>
    ShopDialog.confirm({
      contentText: '是否确认所选商品删除，确认后商品将需重新添加',
      cancelText: '取消',
      confirmText: '确定',
      // The request is created inside the confirm handler, so cancelling sends nothing.
      confirmPress: () => send(() => shopGoodsService.goodsCategoryDelete({ id }), '删除成功'),
    });

  const renderCategory: ListRenderItem<ShopGoodsCategory> = ({ item }) => (
    <CategoryRow category={item} onEdit={edit} onEnable={enable} onDelete={remove} />
  );
  return (
    <SafeAreaView contentBg={colors.minebg}>
      <ShopHeader title="商品分类" containerStyle={styles.white} />
      <PagedList
        store={store}
        renderItem={renderCategory}
        keyExtractor={keyOf}
        ListHeaderComponent={notice}
        empty={<ShopEmptyView hitText="暂无分类" />}
        end={null}
        style={styles.list}
      />
      {store.page && shopStore.permission.shopsSort_add && (
        <BottomBar text="添加分类" disabled={store.rows.length >= mostCategories} onPress={() => edit()} />
      )}
    </SafeAreaView>
  );
});

/**
 * Ids are turned into text because list keys are strings.
 */
const keyOf = ({ id }: ShopGoodsCategory) => String(id);

interface CategoryRowProps {
  category: ShopGoodsCategory;
  onEdit: (category: ShopGoodsCategory) => void;
  onEnable: (category: ShopGoodsCategory, is_enable: 1 | 2) => void;
  onDelete: (category: ShopGoodsCategory) => void;
}

/**
 * An observer of its own, so a change of permissions redraws the row without waiting for the list
 * to render again.
 */
const CategoryRow = observer(function CategoryRow({ category, onEdit, onEnable, onDelete }: CategoryRowProps) {
  const { shopsSort_edit, shopsSort_delete } = shopStore.permission;
  // Decides two things: deletion is offered only for a disabled category, and the toggle sends the
  // opposite state, 1 for a disabled one and 2 otherwise.
  const isDisabled = category.is_enable === 2;
  return (
    <View style={styles.row}>
      <Text style={styles.title}>{category.title}</Text>
      <View style={styles.buttons}>
        {isDisabled && shopsSort_delete && <SmallButton label="删除" onPress={() => onDelete(category)} />}
        {shopsSort_edit && (
          <>
            <SmallButton label={isDisabled ? '设为正常' : '设为禁用'} onPress={() => onEnable(category, isDisabled ? 1 : 2)} />
            <SmallButton label="编辑" onPress={() => onEdit(category)} />
          </>
        )}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  white: { backgroundColor: colors.elbg },
  list: { backgroundColor: colors.minebg },
  notice: { paddingHorizontal: 12, paddingVertical: 8, backgroundColor: '#FEEEEB' },
  noticeText: { fontSize: 12, lineHeight: 18, color: colors.theme },
  row: { marginTop: 10, marginHorizontal: 10, padding: 12, borderRadius: 8, backgroundColor: colors.elbg },
  title: { fontSize: 15 },
  buttons: { marginTop: 10, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 10 },
});

/**
 * Built once when the module loads, so it must stand below the styles it reads. The screen may use
 * it from above because its body runs later.
 */
const notice = (
  <View style={styles.notice}>
    <Text style={styles.noticeText}>温馨提示：商品分类数量最多可添加30个分类。</Text>
    <Text style={styles.noticeText}>商家推荐分类为固定分类，展示于APP端推荐位，建议设置商品。</Text>
  </View>
);
