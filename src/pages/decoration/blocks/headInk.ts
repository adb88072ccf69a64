import { colors } from '~/theme/colors';
import type { BlockProps } from './blockTypes';

/** The colour of texts in the head: tab pages have a coloured one, custom pages a white one. */
export const headInk = (pageType: BlockProps['pageType']) => (pageType === 'custom' ? colors.title : '#fff');
