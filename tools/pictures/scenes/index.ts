/*
 * Joins the scene tables; on equal keys, the later spread wins.
 */
import { backgrounds } from './backgrounds';
import { cards } from './cards';
import { moments } from './moments';

export const scenes = { ...backgrounds, ...cards, ...moments };
