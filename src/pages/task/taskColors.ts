/*
 * Names an orange and an orange gradient for shared use.
 */
import { colors } from '~/theme/colors';
export const orange = colors.deepMainColor;
export const orangeGradient = ['#FFB602', '#FF8B00'] as const;
