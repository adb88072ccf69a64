/*
 * Gives the lists of orders and after-sale requests one look: a caller brings the store and the
 * way to draw a row, while the background and the empty and end texts are fixed here.
 */
import { StyleSheet } from 'react-native';
import { PagedList, type PagedListProps } from '~/component/lists/PagedList';
import { ShopEmptyView } from '~/component/views/EmptyView';
import { colors } from '~/theme/colors';

const keyOf = ({ id }: { id: number }) => String(id);

/** Draws one of the lists that `FollowedLists` holds. */
export const OrderPagedList = <Row extends { id: number }>(props: Pick<PagedListProps<Row>, 'store' | 'renderItem'>) => (
  <PagedList
    {...props}
    keyExtractor={keyOf}
    empty={<ShopEmptyView hitText="暂无订单" style={styles.empty} />}
    end="暂无更多"
    style={styles.list}
  />
);

const styles = StyleSheet.create({ list: { backgroundColor: colors.minebg }, empty: { paddingVertical: 30 } });
