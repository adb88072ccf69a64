import { appJson } from '~/config/appJson';
import { settings } from '~/config/settings';

/** Passwords, codes and tokens travel in the requests. */
function secure(address: string) {
  if (!settings.sandbox && !address.startsWith('https://')) throw new Error('Outside the sandbox the servers need https addresses');
  return address;
}

/** The API server. */
export const baseUrl = secure(appJson.baseUrl);

/** The merchant back-office server. */
export const shopUrl = secure(appJson.shopUrl);
