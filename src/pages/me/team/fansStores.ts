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
  /** Of the first page: the numbers of fans. */
  summary: FansSummary;
}

function pageOf(summary: FansSummary, page: number) {
  return { rows: summary.data, next: Number(summary.page.totalCount) > page * pageSize ? page + 1 : undefined, summary };
}

export const createTeam = (type: 'all' | 'direct') =>
  new PagedStore<FanRecord, number, FansSort, Summed>(1, async (page, _, sort) =>
    pageOf(await userCenterApi.getFans({ page, sort: sortCode(sort), page_size: pageSize, type, is_real: 1 }), page),
  );

/** The server takes the word "undefined" for no word. */
export const createFanSearch = () =>
  new PagedStore<FanRecord, number, string, Summed>(1, async (page, _, word) =>
    pageOf(await userCenterApi.getSearchFans({ searchKey: word || 'undefined', page_size: pageSize, page }), page),
  );

/** Whom a fan has brought in. The server's count may be that of the records or that of the pages. */
export const createFollowers = (fan_user_id: number | string) =>
  new PagedStore<FanRecord, number>(1, async (page, held) => {
    const { data, page: total } = await userCenterApi.getFansFollower({ page, page_size: pageSize, fan_user_id });
    const count = Number(total.count);
    return { rows: data, next: held + data.length !== count && count > page ? page + 1 : undefined };
  });
