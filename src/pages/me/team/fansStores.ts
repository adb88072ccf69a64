import { userCenterApi } from '~/services/userCenterApi';
import type { FanRecord, FansSummary } from '~/services/userCenterTypes';
import { PagedStore } from '~/stores/PagedStore';

const pageSize = 20;

/** The columns that a team can be sorted by. */
export const sortColumns = [
  { title: '加入时间', key: 'time' },
  { title: '直属粉丝数', key: 'fans_num' },
  { title: '订单数', key: 'order_num' },
] as const;

export interface FansSort {
  /** Place of the column. */
  column: number;
  isAscending: boolean;
}

export const newestFirst: FansSort = { column: 0, isAscending: false };

/** A tap on another column sorts downwards, on the same one the other way round. */
export const sortAfterTap = (sort: FansSort, column: number): FansSort => ({
  column,
  isAscending: column === sort.column && !sort.isAscending,
});

const sortCode = ({ column, isAscending }: FansSort) => `${sortColumns[column]?.key}_${isAscending ? 'asc' : 'desc'}`;

interface Summed {
  /** The first page, which alone has to tell the numbers of fans. */
  summary: FansSummary;
}

interface Position extends Partial<Summed> {
  page: number;
}

const start: Position = { page: 1 };

function pageOf(answer: FansSummary, { page, summary = answer }: Position) {
  const hasMore = Number(summary.page.totalCount) > page * pageSize;
  return { rows: answer.data, next: hasMore ? { page: page + 1, summary } : undefined, summary };
}

export const createTeam = (type: 'all' | 'direct') =>
  new PagedStore<FanRecord, Position, FansSort, Summed>(start, async (position, _, sort) =>
    pageOf(await userCenterApi.getFans({ page: position.page, sort: sortCode(sort), page_size: pageSize, type, is_real: 1 }), position),
  );

/** The server takes the word "undefined" for no word. */
export const createFanSearch = () =>
  new PagedStore<FanRecord, Position, string, Summed>(start, async (position, _, word) =>
    pageOf(await userCenterApi.getSearchFans({ searchKey: word || 'undefined', page_size: pageSize, page: position.page }), position),
  );

/** Whom a fan has brought in. The server's count may be that of the records or that of the pages. */
export const createFollowers = (fan_user_id: number | string) =>
  new PagedStore<FanRecord, number>(1, async (page, held) => {
    const { data, page: total } = await userCenterApi.getFansFollower({ page, page_size: pageSize, fan_user_id });
    const count = Number(total.count);
    return { rows: data, next: held + data.length !== count && count > page ? page + 1 : undefined };
  });
