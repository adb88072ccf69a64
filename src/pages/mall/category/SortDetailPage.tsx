/*
 * Filters the shared goods list by the category id that the route carries and puts the category's
 * name in the header.
 */
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import type { ScreenProps } from '~/core/routeTypes';
import { colors } from '~/theme/colors';
import { ShopGoodsList } from '../list/ShopGoodsList';

type Props = ScreenProps<{ SortDetailPage: { id?: number | string; name?: string } | undefined }, 'SortDetailPage'>;

/** The mall's goods of one category. */
export default function SortDetailPage({ route }: Props) {
  // A route opened without params gives undefined; the {} keeps the destructuring from throwing,
  // and both defaults apply.
  const { id = '', name = '' } = route.params ?? {};
  return (
    <SafeAreaView>
      <Header title={name} containerStyle={{ backgroundColor: colors.elbg }} />
      <ShopGoodsList search={{ category_id: id }} showTab={false} />
    </SafeAreaView>
  );
}
