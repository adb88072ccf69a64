/*
 * What the app holds of a user must not reach the next one. Two ways:
 * - What may be seen while nobody is signed in (name, money, messages) goes at once: a `reaction` on `appStore.token`, as
 *   in `userStore`. So do searches, which are kept on the phone: `forgetSearches`.
 * - What only a signed-in user gets to see may stay through a sign-out, so that an ended session costs nothing when the
 *   same screens are still open: `emptyAtSignIn`, or `renewAtSignIn` for a whole store.
 * What belongs to a merchant: `merchantSession.onChange`. Answers that come too late: both HTTP clients refuse them.
 */

const emptiers: (() => void)[] = [];

/** For stores that keep a user's data through a sign-out: `empty` runs when somebody signs in. */
export function emptyAtSignIn(empty: () => void) {
  emptiers.push(empty);
}

/** The same for a store whose fields all go back to what they are now. Called before they are observed. */
export function renewAtSignIn(store: object) {
  const unused = { ...store };
  emptyAtSignIn(() => Object.assign(store, unused));
}

export function emptyForNextUser() {
  for (const empty of emptiers) empty();
}
