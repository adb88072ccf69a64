const emptiers: (() => void)[] = [];

/** For stores that keep a user's data through a sign-out: `empty` runs when somebody signs in. */
export function emptyAtSignIn(empty: () => void) {
  emptiers.push(empty);
}

export function emptyForNextUser() {
  for (const empty of emptiers) empty();
}
