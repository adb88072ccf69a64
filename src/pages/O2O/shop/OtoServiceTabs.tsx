import { noop } from '~/config/constants';
import { ShopTabs } from './ShopTabs';

interface ServiceTabsProps {
  /** The section in sight: 2 the reviews, 5 the services. */
  isClick?: number;
  /** Both labels are lit. */
  showEmpty?: boolean;
  myScrollView?: (section: number) => void;
}

const tabs = ['用户评价', '我的服务'];
const sections = [2, 5];

/** Tabs that lead to the sections of a page. Its owner makes them stick to the top. */
export const OtoServiceTabs = ({ isClick = 0, showEmpty = false, myScrollView = noop }: ServiceTabsProps) => (
  <ShopTabs tabs={tabs} current={sections.indexOf(isClick)} allActive={showEmpty} onTab={index => myScrollView(sections[index] ?? 0)} />
);
