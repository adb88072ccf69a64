/*
 * Builds a paged store that reads one month of the shop's money movements, ten at a time.
 */
import type { Month } from '~/component/pickers/MonthPicker';
import { noop } from '~/config/constants';
import { type ShopMoneyLogEntry, shopWalletApi } from '~/services/shopWalletApi';
import { PagedStore } from '~/stores/PagedStore';

const page_size = 10;

const startOf = ({ year, month }: Month) => new Date(year, month - 1, 1).getTime() / 1000;

/** The shop's movements of one month. The list itself tells of a failure. */
export const newMoneyLog = () =>
  new PagedStore<ShopMoneyLogEntry, number, Month>(
    1,
    async (page, held, { year, month }) => {
      const start_create_time = startOf({ year, month });
      // Date rolls month 13 over, so December 2025 ends at 1 January 2026, local time.
      const end_create_time = startOf({ year, month: month + 1 });
      const { list, count } = await shopWalletApi.getMoneyList({ page, page_size, start_create_time, end_create_time });
      // With 25 entries, page 3 adds 5 to the held 20 and ends the list.
      return { rows: list, next: held + list.length === count ? undefined : page + 1 };
    },
    noop,
  );
