import { ShopHeader } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { colors } from '~/theme/colors';
import { AddGoodsModePanel } from './AddGoodsModePanel';

/** The panel with which the goods editors begin, as it is by itself. */
export default function TestComp() {
  return (
    <SafeAreaView>
      <ShopHeader title="测试组件" containerStyle={{ backgroundColor: colors.elbg }} />
      <AddGoodsModePanel />
    </SafeAreaView>
  );
}
