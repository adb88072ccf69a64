/** Services at home that a shop has applied for. */
import { type MerchantCall, Refusal, type Routes } from '../call';
import { type AreaIds, type ServiceArea, serviceChoices, withNames } from '../data/shopServices';

const choiceOf = (id: number) => {
  const choice = serviceChoices.find(item => item.id === id);
  if (!choice) throw new Refusal(404, '服务类目不存在');
  return choice;
};

/**
 * `as const` keeps the four names as literal types, so they can index an area below.
 */
const levels = ['province_id', 'city_id', 'district_id', 'street_id'] as const;

/** An approved area stays as it is until its change is approved too. */
function areaOf(row: Record<string, string>, known: ServiceArea[], nextId: number): ServiceArea {
  // A level that is missing or empty becomes 0. Only the province is required; the narrower levels
  // may stay 0.
  const wanted = withNames(Object.fromEntries(levels.map(level => [level, Number(row[level] || 0)])) as unknown as AreaIds);
  if (!wanted.province_id) throw new Refusal(422, '请选择服务范围');
  const old = known.find(({ id }) => id === Number(row.id));
  // A new area, or one not yet approved, simply takes the wanted values and waits for approval. A
  // known one keeps its id.
  if (old?.audit_status !== '1') return { ...wanted, id: old?.id ?? nextId, audit_status: '0', review_status: '0' };
  // Compares with the pending change if there is one, so sending the same form twice changes
  // nothing. If B is pending for an approved A, sending A again counts as a new change.
  const shown = old.o2oHomeShopCategory ?? old;
  if (levels.every(level => shown[level] === wanted[level])) return old;
  // The approved values stay in place and the wanted ones wait beside them.
  return { ...old, review_status: '0', o2oHomeShopCategory: wanted };
}

/**
 * The rows sent replace the whole list of areas, so an area without a row is dropped.
 */
function save(call: MerchantCall) {
  const { services } = call.shop;
  const { id } = choiceOf(call.number('category_id'));
  const rows = call.list('spec_list') as Record<string, string>[];
  if (!rows.length) throw new Refusal(422, '请选择服务范围');
  const old = services.find(service => service.id === id);
  // Without areas, shop 501 starts at 501001; with 501004 as its highest, at 501005. Adding the
  // row's index keeps new ids distinct, though known rows in between leave gaps.
  const firstId = Math.max(call.shop.id * 1000, ...services.flatMap(({ areas }) => areas.map(area => area.id))) + 1;
  const areas = rows.map((row, index) => areaOf(row, old?.areas ?? [], firstId + index));
  // An approved service stays approved while its areas change, since each area has its own status.
  // Any other goes back to 0.
  if (old) Object.assign(old, { areas, audit_status: old.audit_status === 1 ? 1 : 0 });
  else services.unshift({ id, audit_status: 0, areas });
  return true;
}

export const merchantServiceRoutes: Routes = {
  merchant: {
    'GET /api/shop-category/list': call => {
      const found = call.shop.services.filter(({ audit_status }) => audit_status === call.number('audit_status'));
      const list = call.page(found).map(service => {
        // A service stores only its id, status and areas, so name and picture come from the
        // choices.
        const { id, name, introduction, image } = choiceOf(service.id);
        return { home_category_id: id, category_name: name, introduction, image };
      });
      return { list, total: found.length };
    },
    /** Without `is_filter` 0 only what the shop has not applied for. */
    'GET /api/shop-category/category-list': call =>
      serviceChoices
        .filter(({ id }) => call.text('is_filter') === '0' || !call.shop.services.some(service => service.id === id))
        .map(({ id, name }) => ({ id, name })),
    'GET /api/shop-category/detail': call => {
      const { id, name } = choiceOf(call.number('category_id'));
      // A service that the shop hasn't applied for gives an empty list.
      return { category_name: name, spec_list: call.shop.services.find(service => service.id === id)?.areas ?? [] };
    },
    'POST /api/shop-category/save': save,
    'GET /api/shop-category/get-shop-config': ({ shop }) => shop.serviceTime,
    'POST /api/shop-category/config': call => {
      // Kept as text. `shippingDeadline` in `merchantOrders.ts` reads it at each call, so a change
      // also moves the deadlines of existing orders.
      call.shop.serviceTime = { hour: call.text('hour'), minute: call.text('minute') };
      return true;
    },
  },
};
