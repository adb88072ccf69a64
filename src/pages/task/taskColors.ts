export const orange = '#FF950E';
export const orangeGradient = ['#FFB602', '#FF8B00'] as const;
