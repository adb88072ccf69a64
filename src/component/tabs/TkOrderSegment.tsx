import { colors } from '~/theme/colors';
import { SegmentBar } from './SegmentBar';

const segments = ['我的订单', '粉丝订单'];

export interface TkOrderSegmentProps {
  /** 1 the user's own orders, 2 those of the fans. */
  myTabIndex: number;
  /** Gets the place of the tapped segment, from 0: its owner makes it `myTabIndex` 1 or 2. */
  myTabChange: (index: number) => void;
}

/** Above an order list: whose orders it shows. */
export const TkOrderSegment = ({ myTabIndex, myTabChange }: TkOrderSegmentProps) => (
  <SegmentBar
    tabs={segments}
    active={myTabIndex - 1}
    onChange={myTabChange}
    underline={{ width: 46, height: 3 }}
    isBold
    activeColor={colors.title}
  />
);
