/** Tests turn it ahead by so many ms; a reset turns it back. */
export const clock = { ahead: 0, now: () => Date.now() + clock.ahead };

/** In seconds, as the operator's servers count. */
export const now = () => Math.floor(clock.now() / 1000);

/** So many seconds after it was sent in, an application or goods have passed their review. */
export const reviewSeconds = 60;

/** The date and time in China, such as "2024-03-01 10:00:00". */
export const dateText = (seconds: number) => new Date((seconds + 8 * 3600) * 1000).toISOString().slice(0, 19).replace('T', ' ');

const china = 8 * 3600;
const day = 86400;

/** Midnight in China. */
export const startOfDay = (seconds: number) => Math.floor((seconds + china) / day) * day - china;
export const startOfMonth = (seconds: number) => startOfDay(seconds) - (Number(dateText(seconds).slice(8, 10)) - 1) * day;
