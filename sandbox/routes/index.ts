import type { Routes } from '../call';
import { areaRoutes } from './area';
import { authRoutes } from './auth';
import { configRoutes } from './config';
import { userRoutes } from './user';

export const apiRoutes: Routes[] = [configRoutes, authRoutes, userRoutes, areaRoutes];
export const shopRoutes: Routes[] = [];
