/*
 * Decides which segments the order page offers and what each tab of a segment asks the server for.
 * Page and lists address both by position, so the order of the entries is part of their meaning.
 * segmentsOf gives the segments, statusTabs gives the tabs of one of them, and keptTab fits a tab
 * position to another segment.
 */
import { hasInviteCodes } from '~/core/appConfig';

/** Whose orders the list shows, and by which states. */
export type Segment = 'own' | 'projects' | 'fans';

export const segmentNames: Record<Segment, string> = { own: '我的订单', projects: '项目订单', fans: '粉丝订单' };

interface SegmentConfig {
  project_order_switch: boolean;
  register_invitation_type: number | string;
}

/**
 * 'own' comes first in any case, so the result is never empty and position 0 always exists. Later
 * positions depend on the switches: 'fans' is at 2 with projects and at 1 without them.
 */
export function segmentsOf({ project_order_switch, register_invitation_type }: SegmentConfig): Segment[] {
  const segments: Segment[] = ['own'];
  if (project_order_switch) segments.push('projects');
  if (hasInviteCodes({ register_invitation_type })) segments.push('fans');
  return segments;
}

export interface StatusTab {
  title: string;
  /** What the server is asked for. */
  filter: { status?: number; category?: number | string };
}

/**
 * Two categories in one request, joined by a comma; this is why a filter's category may be text as
 * well as a number.
 */
const services = '6,8';
const project = 7;

/**
 * Status numbers mean different things in each segment: 1 is "待付款" for projects but "已付款" for
 * fans. Among own orders the category splits one status over several tabs, as 20 with 1, 2 or
 * "6,8". A tab put in the middle shifts those after it, and with them the tags that other screens
 * pass.
 */
export const statusTabs: Record<Segment, StatusTab[]> = {
  own: [
    { title: '全部', filter: {} },
    { title: '待付款', filter: { status: 10 } },
    { title: '待使用', filter: { status: 20, category: 1 } },
    { title: '待发货', filter: { status: 20, category: 2 } },
    { title: '待服务', filter: { status: 20, category: services } },
    { title: '待收货', filter: { status: 30, category: 2 } },
    { title: '服务中', filter: { status: 30, category: services } },
  ],
  projects: [
    { title: '全部', filter: { category: project } },
    { title: '待付款', filter: { status: 1, category: project } },
    { title: '已完成', filter: { status: 2, category: project } },
    { title: '已失效', filter: { status: 3, category: project } },
  ],
  fans: [
    { title: '全部', filter: {} },
    { title: '已付款', filter: { status: 1 } },
    { title: '已结算', filter: { status: 3 } },
    { title: '已完成', filter: { status: 2 } },
    { title: '已失效', filter: { status: 0 } },
  ],
};

/** The tab stays when the other segment has it. */
export const keptTab = (tab: number, segment: Segment) => (tab < statusTabs[segment].length ? tab : 0);
