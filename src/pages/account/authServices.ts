import { favoriteApi } from '~/services/favoriteApi';
import { wxBindApi } from '~/services/wxBindApi';
import { authService } from './authService';

/** All calls of the account in one place: signing in, the WeChat binding and the favourites. */
export const authServices = { ...wxBindApi, ...authService, ...favoriteApi };
