import { shopConfigStore } from '~/stores/shopConfigStore';
import { shopStore } from '~/stores/shopStore';
import { userStore } from '~/stores/userStore';
import { isOn } from '~/utils/replies';

/** Whether the user may publish tasks, and on which terms: "2" through the platform, at a rate in percent. */
export interface MerchantRole {
  isMaster: boolean;
  mode?: number | string;
  rate?: number | string;
}

/** As the merchant server tells it while the tasks were opened from the dashboard, else as the user centre does. */
export function merchantRole(): MerchantRole {
  if (shopStore.shopTask) {
    const { is_master, task_mode, task_pay_rate } = shopConfigStore.shop_basic_info;
    return { isMaster: isOn(is_master), mode: task_mode, rate: task_pay_rate };
  }
  return userRole();
}

export function userRole(): MerchantRole {
  const { is_master, demand_task_mode, task_pay_rate } = userStore.userinfo.demand_task;
  return { isMaster: isOn(is_master), mode: demand_task_mode, rate: task_pay_rate };
}
