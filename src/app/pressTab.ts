import { ConfirmDialog } from '~/component/modals/ConfirmDialog';
import { localLife, mall } from '~/config/constants';
import { appStore } from '~/core/appStore';
import { selectTab } from '~/core/routeChoice';
import { configApi } from '~/services/configApi';
import { sucaiAPI } from '~/services/sucaiAPI';
import { noPosition, otoLocationStore } from '~/stores/otoLocationStore';

const unknownPlaces = [noPosition, '定位中'];

/** Reports the seconds of browsing as a task. */
async function reportBrowsing(business: number) {
  await sucaiAPI.takeTask({ category: 4, page_type: 0, business_type: business === mall ? 2 : 1, num: appStore.browseTime });
  appStore.clearBrowseTime();
}

/** Offers the district in which the user stands when another one is chosen. */
function offerLocatedDistrict() {
  const { localDistrict, district, localData } = otoLocationStore;
  const isReal = localDistrict.id !== null && !unknownPlaces.includes(localDistrict.name);
  if (!isReal || localDistrict.name === district.name || unknownPlaces.includes(appStore.userLocalInfo.name) || !localData.name) return;
  ConfirmDialog.open({
    title: `定位到您在 ${localDistrict.name}，\n是否切换到${localDistrict.name}`,
    canceltext: '取消',
    confirmtext: '切换',
    confirmfn: () => void otoLocationStore.selectDis(localDistrict),
  });
}

async function tabDuties(index: number, business: number | undefined, isFocused: boolean, open: () => void) {
  if (isFocused) return;
  open();
  if (business !== 1 && appStore.isLogin) await reportBrowsing(business ?? 0);
  if (business === localLife && appStore.pageAt(index).page?.page_name === 'Template') offerLocatedDistrict();
}

/** A press on a bottom tab. Nothing that goes wrong here may keep the tab from opening. */
export async function pressTab(index: number, isFocused: boolean, open: () => void) {
  const business = appStore.pageAt(index).page?.business_id;
  selectTab(index);
  void tabDuties(index, business, isFocused, open).catch(() => {});
  if (business && appStore.isLogin) await configApi.statistic_bottom_click({ business_id: business }).catch(() => {});
}
