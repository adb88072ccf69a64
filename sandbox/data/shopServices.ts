/** Services at home that shops apply for, each for some areas. */
import { picture } from '../pictures/address';
import { areaName } from './areas';
import { homeCategories } from './homeServices';

const more =
  '空调清洗 油烟机清洗 洗衣机清洗 冰箱除味 地板打蜡 地毯清洁 沙发清洁 擦玻璃 开荒保洁 除螨服务 管道疏通 水龙头维修 电路维修 门锁维修 家具安装 窗帘清洗 墙面翻新 搬家服务 收纳整理 月嫂服务 育儿嫂 老人陪护 宠物洗护 上门喂猫 上门美甲 上门按摩 手机维修 电脑维修';

/** All that the platform offers; the first are those of its own pages. */
export const serviceChoices = [
  ...homeCategories.map(({ id, name, introduction, cover }) => ({ id, name, introduction, image: cover })),
  ...more.split(' ').map((name, index) => ({
    id: 71 + homeCategories.length + index,
    name,
    introduction: '持证师傅，明码标价，不满意重做',
    image: picture.goods((['towel', 'kettle', 'lamp', 'pot', 'plant'] as const)[index % 5] ?? 'towel', (index % 3) + 1),
  })),
];

export interface AreaIds {
  province_id: number;
  city_id: number;
  district_id: number;
  street_id: number;
}

export interface ServiceArea extends AreaIds {
  id: number;
  area: string;
  /** "1" approved. */
  audit_status: string;
  /** Of a change to an approved area: "0" while it is audited. What was asked for stands beside it. */
  review_status: string;
  o2oHomeShopCategory?: AreaIds & { area: string };
}

export interface ShopService {
  /** Of the platform's service. */
  id: number;
  /** 0 under audit, 1 approved, 2 rejected, 3 off the shelf. */
  audit_status: number;
  areas: ServiceArea[];
}

export const withNames = (ids: AreaIds) => ({
  ...ids,
  area: [ids.province_id, ids.city_id, ids.district_id, ids.street_id]
    .filter(Boolean)
    .map(id => areaName(id))
    .join('-'),
});

const changsha = { province_id: 430000, city_id: 430100, district_id: 0, street_id: 0 };
const furong = { ...changsha, district_id: 430102 };

/** 21 approved, and one or two in each other state. */
export const startShopServices = (shop_id: number): ShopService[] =>
  serviceChoices.slice(0, 25).map(({ id }, index) => {
    const audit_status = index < 21 ? 1 : ([0, 2, 3, 0][index - 21] ?? 0);
    const areas = index % 2 ? [furong] : [changsha, { ...furong, street_id: 430102001 }];
    return {
      id,
      audit_status,
      areas: areas.map((ids, place) => ({
        ...withNames(ids),
        id: shop_id * 1000 + index * 10 + place,
        audit_status: String(Number(audit_status === 1)),
        review_status: '1',
      })),
    };
  });
