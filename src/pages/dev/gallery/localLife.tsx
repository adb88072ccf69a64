import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { noop } from '~/config/constants';
import { type OtoServiceCategoryItem, OtoServiceGoodsCell } from '~/pages/O2O/OtoServiceGoodsCell';
import { OtoShopCard } from '~/pages/O2O/OtoShopCard';
import { configApi } from '~/services/configApi';
import { type OtoShopListItem, searchShopByCondition } from '~/services/otoSearchApi';
import { getDoubleList } from '~/utils/format';

/** Cells of the local-life lists over the sandbox server's shops. */
export default function LocalLife() {
  const [shops, setShops] = useState<OtoShopListItem[]>([]);
  const [services, setServices] = useState<OtoServiceCategoryItem[]>([]);
  useEffect(() => {
    void searchShopByCondition({ page_size: 12 }).then(({ list }) => setShops(list), noop);
    void configApi.getCategoryList({ page_size: 5 }).then(({ list }) => setServices(list), noop);
  }, []);
  return (
    <View>
      {getDoubleList(services).map(row => (
        <OtoServiceGoodsCell key={row[0]?.id} dataList={row} />
      ))}
      {shops.map(shop => (
        <OtoShopCard key={shop.id} data={shop} />
      ))}
    </View>
  );
}
