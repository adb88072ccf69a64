import { appStore } from '~/core/appStore';
import { userCenterApi } from './userCenterApi';

/** Only the server's own "no" ends a session: after a check that failed, the next request tells. */
export const isSignedIn = () => userCenterApi.checkLogin().then(Boolean, () => Boolean(appStore.token));
