import { appStore } from '~/core/appStore';
import type { Screen } from '~/core/useScreen';
import { currentArea } from '~/pages/O2O/area/areaModes';
import { type ClaimableShop, otoEvaluateApi } from '~/services/otoEvaluateApi';
import { otoShopApi } from '~/services/otoShopApi';
import { enterFormStore } from '~/stores/enterFormStore';
import { enterModal } from '~/stores/enterModal';
import { otoLocationStore } from '~/stores/otoLocationStore';
import { PagedStore } from '~/stores/PagedStore';

export interface ClaimQuery {
  district_id: number | string;
  shop_name: string;
}

/** Local shops that wait for their owner. */
export const claimableShops = () =>
  new PagedStore(1, async (page: number, _, query: ClaimQuery) => {
    const { list, page_total } = await otoEvaluateApi.fetchShopShield({ page, page_size: 10, ...query });
    return { rows: list, next: page < Number(page_total) ? page + 1 : undefined };
  });

/**
 * What the picker's choice is called, which tells its id alone. With a city the store may have chosen the user's own
 * district, and that isn't what is searched.
 */
export function searchedName(id: number | null) {
  const { localData } = otoLocationStore;
  return String(id !== null && id === localData.id ? localData.name : currentArea().name);
}

/** Begins the application for a listed shop with what is known of it; not for an applicant who has gone on. Answers whether it did. */
export async function fillFormFrom({ id, province_name, city_name, district_name }: ClaimableShop, screen: Screen) {
  const { latitude, longitude } = appStore.userLocalInfo;
  const { shop_info } = await otoShopApi.o2oShopDetail({ shop_id: id, lat: latitude ?? 0, lon: longitude ?? 0 });
  if (!screen.isOnTop()) return false;
  enterModal.subjectChange('oto');
  enterFormStore.empty();
  enterFormStore.initComdata({ addressInfo: [province_name, city_name, district_name].filter(Boolean).join('-'), ...shop_info }, 'oto');
  return true;
}
