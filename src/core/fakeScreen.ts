/** For tests: a screen that the user is on. */
export const fakeScreen = () => ({
  isOnTop: () => true,
  isInUse: () => true,
  isUppermost: () => true,
  close: jest.fn(),
  dropBelow: jest.fn(),
  replace: jest.fn(),
});
