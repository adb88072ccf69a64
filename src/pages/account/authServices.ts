import { favoriteApi } from '~/http/services/favoriteApi';
import { wxBindApi } from '~/http/services/wxBindApi';
import { authService } from './authService';

/** All calls of the account in one place: signing in, the WeChat binding and the favourites. */
export const authServices = { ...wxBindApi, ...authService, ...favoriteApi };
