/*
 * Answers the open questions about places: cities, districts, a map search and a shop search with
 * its categories. The handlers read shared data and the request and store nothing. The shop search
 * runs in a fixed order: filter by area, category, text and distance, then sort, then cut out the
 * page. The offers and the bill discount are added for the shops of that page alone.
 */
import type { Call, Routes } from '../call';
import { areaName, childrenOf, cityByCode, cityList, districtsOf } from '../data/areas';
import { billOffer } from '../data/billDiscounts';
import { finalPrice } from '../data/goods';
import { offersOf } from '../data/localGoods';
import { allShops, type Shop, shopCategories } from '../data/shops';

const places = ['文艺路口地铁站', '国金中心', '橘子洲景区', '五一广场', '湖南省博物馆', '麓谷软件园', '高铁南站', '贺龙体育馆'];

function searchPlaces(call: Call) {
  // Longitude comes first. The defaults in the pattern fill in for a missing part, so "113" alone
  // keeps latitude 28.19.
  const [longitude = 112.98, latitude = 28.19] = call.text('location', '112.98,28.19').split(',').map(Number);
  const key = call.text('keywords');
  const found = places.filter(name => name.includes(key));
  // When no place matches, all places come back with the keyword in front, so the search isn't
  // empty. An empty keyword matches everything.
  return (found.length ? found : places.map(name => `${key}（${name}）`)).map((name, index) => {
    // Spreads the results out from the given position: from 112.98,28.19 the one with index 2
    // lands at 112.988000,28.196000.
    const position = [longitude + index * 0.004, latitude + index * 0.003].map(value => value.toFixed(6)) as [string, string];
    return {
      name,
      province: '湖南省',
      city: '长沙市',
      district: '芙蓉区',
      location: position.join(','),
      longitude: position[0],
      latitude: position[1],
    };
  });
}

/** Every city has the same shops, spread over its districts. Most stand where the app's standard position is. */
function searchShops(call: Call) {
  const area = call.number('area_id', call.number('district_id'));
  // The ids among which shops are dealt out by their index.
  const siblings = districtsOf(area).map(({ id }) => id);
  // An area whose number ends in 00, or one of 0 or less, counts as no limit to a district and
  // needs no streets.
  const streets = area > 0 && area % 100 !== 0 ? childrenOf(area).map(({ name }) => name) : [];
  // A shop belongs to the district by its street or by its turn: with 5 siblings, the shops at 0,
  // 5 and 10 go to the first. The index must be that in `allShops()`, so this filter has to stay
  // first in the chain.
  const inDistrict = ({ street_name }: Shop, index: number) =>
    area <= 0 || area % 100 === 0 || streets.includes(street_name) || siblings[index % siblings.length] === area;
  const category = call.number('category_id');
  const name = call.text('name');
  // A category takes in its children by number: 12 finds shops of 12 and of 120 to 129. `distance`
  // is multiplied by 1000, so 3 lets shops up to 3000 through, and 0 sets no limit.
  const found = allShops()
    .filter(inDistrict)
    .filter(shop => !category || shop.category_id === category || Math.floor(shop.category_id / 10) === category)
    .filter(shop => [shop.name, shop.category_name, ...offersOf(shop).map(({ title }) => title)].some(text => text.includes(name)))
    .filter(shop => !call.number('distance') || shop.distance <= call.number('distance') * 1000);
  const order = call.text('order');
  // Sorting in place is fine because the filters made a new array. An unknown or empty order sorts
  // by score.
  if (order === 'hot') found.sort((a, b) => b.comment_count - a.comment_count);
  else if (order === 'recent') found.sort((a, b) => a.distance - b.distance);
  else if (order === 'high_spend') found.sort((a, b) => b.average_spend - a.average_spend);
  else if (order === 'low_send') found.sort((a, b) => a.average_spend - b.average_spend);
  else found.sort((a, b) => b.comment_score - a.comment_score);
  const size = call.number('page_size', 10);
  // The counts come from all that was found, not from the page: 23 shops at size 10 make 3 pages.
  return {
    list: call.page(found, size).map(shop => {
      const offer = billOffer(call.state.merchantShop(shop.id));
      const goods_list = offersOf(shop).map(item => ({ name: item.title, sales_price: finalPrice(item) }));
      return { ...shop, goods_list, bill: offer.checkBill ? offer : '' };
    }),
    credit_name: '禾珠',
    page: { page: call.number('page', 1), page_size: size, count: found.length, page_count: Math.ceil(found.length / size) },
  };
}

export const areaRoutes: Routes = {
  open: {
    'GET /area/city-list': () => cityList(),
    'GET /area/city-info': call => {
      // The answer is a list with one city, or an empty one for an unknown code.
      const city = cityByCode(call.text('city_code'));
      return city ? [{ id: city.id, name: areaName(city.id) }] : [];
    },
    'GET /area/zone-list': call => districtsOf(call.number('city_id')),
    'GET /area/gaode': searchPlaces,
    'GET /o2o/search/index': searchShops,
    'GET /o2o/search/category-list': call => {
      // Parent 0 or none gives the top level; an unknown parent gives an empty list.
      const parent = call.number('parent_id');
      if (!parent) return shopCategories.map(({ id, title }) => ({ id, title, parent_id: 0 }));
      return shopCategories.find(category => category.id === parent)?.children ?? [];
    },
  },
};
