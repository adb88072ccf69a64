/*
 * Builds the browser's key-value store by calling webStore with 'tovi.'.
 */
import { webStore } from '../webStore';

export const keyValue = webStore('tovi.');
