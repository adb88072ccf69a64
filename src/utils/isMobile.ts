/** Whether a text is the number of a mobile phone. */
export const isMobile = (phone: string) => /^1[3-9]\d{9}$/.test(phone);
