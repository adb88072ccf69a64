/*
 * Shows the share materials of one business as a paged list, in which a cell has a head, an HTML
 * text and the pictures of its goods. The two exported lists differ just in the numbers they pass
 * to MaterialList. A PagedStore loads the pages, and the config that comes with them supplies the
 * editor's name and picture for the cells. The share button opens PosterShareModal with the id of
 * the material.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HtmlContentView } from '~/component/HtmlContentView';
import { PagedList } from '~/component/lists/PagedList';
import { EmptyView } from '~/component/views/EmptyView';
import { Diment } from '~/host/metrics';
import { type MaterialConfig, type MaterialRecord, sucaiAPI } from '~/services/sucaiAPI';
import { PagedStore } from '~/stores/PagedStore';
import { colors } from '~/theme/colors';
import { Images } from '~/theme/icons/images';
import { PosterShareModal } from '../share/PosterShareModal';
import type { MaterialShareType } from '../share/posterOptions';
import { MaterialGoods } from './MaterialGoods';
import { MaterialHead } from './MaterialParts';

interface MaterialListProps {
  /** 2 local life, 3 mall. */
  businessType: 2 | 3;
  /**
   * Numbered apart from businessType: business 2 shares as 1, business 3 as 2.
   */
  shareType: MaterialShareType;
}

/**
 * Pages are counted from 1. If page 3 brings 5 rows, page 4 is still asked for; if it brings none,
 * next is undefined and the list ends.
 */
const createStore = (business_type: number) =>
  new PagedStore(1, async (page: number) => {
    const { list, config } = await sucaiAPI.materialList({ business_type, page, size: 20 });
    // Pages may come short: only an empty one is the last.
    return { rows: list, next: list.length > 0 ? page + 1 : undefined, config };
  });

/** The share materials of local life or of the mall. */
const MaterialList = observer(function MaterialList({ businessType, shareType }: MaterialListProps) {
  // Made once for each mounted list, so a later change of businessType would not reach the store.
  const [store] = useState(() => createStore(businessType));
  useEffect(() => void store.refresh(), [store]);
  // Undefined until a page has been loaded, hence the optional config of the cells.
  const config = store.page?.config;
  return (
    <PagedList
      store={store}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <MaterialCell key={item.id} material={item} config={config} shareType={shareType} />}
      empty={<EmptyView imgSource={Images.empty} hitText="暂无素材" />}
      end="没有更多商品"
    />
  );
});

export const OtoMaterialList = () => <MaterialList businessType={2} shareType={1} />;
export const MallMaterialList = () => <MaterialList businessType={3} shareType={2} />;

interface MaterialCellProps {
  material: MaterialRecord;
  config?: MaterialConfig;
  shareType: MaterialShareType;
}

function MaterialCell({ material, config, shareType }: MaterialCellProps) {
  // goods_list may hold a single entry or a list; wrapping it in an array and flattening by one
  // level gives a list either way.
  const { id, created_at, share, content, goods_list } = material;
  return (
    <View style={styles.cell}>
      <MaterialHead
        avatar={config?.editor_logo}
        name={config?.editor_name}
        time={created_at}
        share={share}
        onShare={() => void PosterShareModal.show({ show: true, shareType, shareParams: { material_id: id } })}
      />
      <HtmlContentView html={content} width={Diment.size.width - 20} paddings={false} />
      <MaterialGoods items={material} goods_list={[goods_list].flat()} />
    </View>
  );
}

/**
 * The padding of 10 on both sides matches the 20 taken off the screen width for the HTML content,
 * so change them together.
 */
const styles = StyleSheet.create({ cell: { marginBottom: 10, padding: 10, paddingTop: 0, backgroundColor: colors.elbg } });
