/*
 * Mounts local-life components with data fetched from the services. Three independent requests
 * start together on mount and each fills its own state, from which the staff block, the service
 * cells and the shop cards are drawn. A failed request is dropped silently, so its part keeps the
 * initial value while the others still fill.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { noop } from '~/config/constants';
import { type OtoServiceCategoryItem, OtoServiceGoodsCell } from '~/pages/O2O/OtoServiceGoodsCell';
import { OtoShopCard } from '~/pages/O2O/OtoShopCard';
import { OtoMerchantFloat } from '~/pages/O2O/shop/OtoMerchantFloat';
import { OtoNeedsBlock } from '~/pages/O2O/shop/OtoNeedsBlock';
import { OtoServiceTabs } from '~/pages/O2O/shop/OtoServiceTabs';
import { OtoStaffBlock } from '~/pages/O2O/shop/OtoStaffBlock';
import { configApi } from '~/services/configApi';
import { type OtoShopListItem, searchShopByCondition } from '~/services/otoSearchApi';
import { type OtoShopDetail, otoShopApi } from '~/services/otoShopApi';
import { getDoubleList } from '~/utils/format';

/** The sandbox server's shop that does services at home. */
const serviceShop = 513;

/** Cells of the local-life lists over the sandbox server's shops, and the blocks that no screen holds. */
export default function LocalLife() {
  const [shops, setShops] = useState<OtoShopListItem[]>([]);
  const [services, setServices] = useState<OtoServiceCategoryItem[]>([]);
  // Undefined until the detail arrives, and for good if that request fails, so the staff block is
  // first drawn without a shop.
  const [shop, setShop] = useState<OtoShopDetail>();
  // Held here because the tabs are controlled: they receive the number as isClick and report a new
  // one through myScrollView.
  const [section, setSection] = useState(2);
  // The empty dependency list limits the requests to the mount. Passing noop as the second
  // argument of then handles the rejection, which would otherwise surface as unhandled.
  useEffect(() => {
    void otoShopApi.o2oShopDetail({ shop_id: serviceShop, lat: 0, lon: 0 }).then(setShop, noop);
    void searchShopByCondition({ page_size: 12 }).then(({ list }) => setShops(list), noop);
    void configApi.getCategoryList({ page_size: 5 }).then(({ list }) => setServices(list), noop);
  }, []);
  return (
    <View>
      <OtoServiceTabs isClick={section} myScrollView={setSection} />
      <OtoStaffBlock shopDetailData={shop} />
      <OtoNeedsBlock shop_id={serviceShop} />
      {getDoubleList(services).map(row => (
        <OtoServiceGoodsCell key={row[0]?.id} dataList={row} />
      ))}
      {shops.map(shop => (
        <OtoShopCard key={shop.id} data={shop} />
      ))}
      <OtoMerchantFloat />
    </View>
  );
}
