import { BottomBar } from '~/component/buttons/BottomBar';
import { noop } from '~/config/constants';

/** The way on from each screen of a booking. */
export const ServiceFooterButton = ({ btnText = '', onPress = noop }: { btnText?: string; onPress?: () => void }) => (
  <BottomBar text={btnText} onPress={onPress} />
);
