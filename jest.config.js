module.exports = {
  preset: 'jest-expo/android',
  // The stand-ins of the browser record their calls and answer as told, which is what tests need of a phone.
  moduleNameMapper: { '^~/host/([^/]+)$': '<rootDir>/src/host/$1/index.web', '^~/(.*)$': '<rootDir>/src/$1' },
  transformIgnorePatterns: [
    'node_modules/(?!(.pnpm|react-native|@react-native|@react-native-community|expo|@expo|@react-navigation|mobx|mobx-react-lite|@shopify|@native-html|@noble|react-native-.*|axios|standard-navigation|hono)/?)',
    'node_modules/react-native-reanimated/plugin/',
  ],
  testPathIgnorePatterns: ['/node_modules/', '/dist/', '/e2e/'],
};
