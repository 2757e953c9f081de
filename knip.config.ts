import type { KnipConfig } from 'knip'

/** Finds files, exports and packages that nobody uses. */
const config: KnipConfig = {
  project: ['{src,routes,scripts,sandbox,e2e,__mocks__}/**/*.{ts,tsx,js}', '*.{ts,js}'],
  // What is not imported but found by its name.
  entry: [
    'routes/**/*.{ts,tsx}',
    'src/**/*.stories.tsx',
    'src/platform/**/*.web.{ts,tsx}',
    'sandbox/{domains,examples}/*/index.ts',
    'sandbox/domains/cards/issuerClient.js',
    'e2e/*.journey.ts',
    '**/*.test.{ts,tsx}',
    '__mocks__/*.ts',
    'jest.{config,setup}.js',
    'scripts/jest/*.js',
    'scripts/commands/*.ts',
    'scripts/{graphql,texts,emojis}/generate.ts',
    'scripts/icons/build.ts',
    'scripts/phone/inside/index.ts',
    'scripts/bench/smallest/{metro.config.js,routes/*}',
  ],
  ignoreExportsUsedInFile: true,
  // `@spare` marks what was agreed on, though nobody uses it yet: it stays.
  tags: ['-spare'],
  ignoreIssues: {
    'src/orlim/foundations/*': ['exports'], // a theme is whole, also where no component needs a part of it
    'src/data/graphql/generated/**': ['exports', 'types'],
  },
  ignoreDependencies: ['babel-preset-expo'], // which Expo brings, and no other
  exclude: ['duplicates'],
  jest: false, // for its sake, all of a room would count as used whose index a test mocks in part
}

export default config
