/*
 * Shows a safe-area screen holding just a title bar with a plain, unpressable text at its right;
 * it takes no parameters and loads nothing.
 */
import { Header } from '~/component/views/HeaderBar';
import { SafeAreaView } from '~/component/views/SafeAreaView';
import { colors } from '~/theme/colors';
import { Text } from '~/theme/Text';

const white = { backgroundColor: colors.elbg };

/** A bare page that operators' menus may name. */
export default function TaskPage() {
  return (
    <SafeAreaView>
      <Header title="每日任务" containerStyle={white} rightComponent={<Text>说明</Text>} />
    </SafeAreaView>
  );
}
