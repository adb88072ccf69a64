/*
 * What the app holds of a user must not reach the next one. Two ways:
 * - What may be seen while nobody is signed in (name, money, messages) goes at once: a `reaction` on `appStore.token`, as
 *   in `userStore`.
 * - What only a signed-in user gets to see may stay through a sign-out, so that an ended session costs nothing when the
 *   same screens are still open: `emptyAtSignIn`.
 * Searches are kept on the phone: `SearchHistory`. What belongs to a merchant: `merchantSession.onChange`.
 */

const emptiers: (() => void)[] = [];

/** For stores that keep a user's data through a sign-out: `empty` runs when somebody signs in. */
export function emptyAtSignIn(empty: () => void) {
  emptiers.push(empty);
}

export function emptyForNextUser() {
  for (const empty of emptiers) empty();
}
