import { appJson } from '~/config/appJson';

/** The API server. */
export const { baseUrl } = appJson;

/** The merchant back-office server. */
export const { shopUrl } = appJson;
