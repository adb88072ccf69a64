/*
 * In the sandbox, puts `hostControl` on `window`, where scripts in the page can reach it.
 */
import { settings } from '~/config/settings';
import { hostControl } from './hostControl';

if (settings.sandbox && typeof window !== 'undefined') Object.assign(window, { hostControl });

export { hostControl };
