const phonePreset = require('jest-expo/android/jest-preset')
const { require: requireTypeScript } = require('tsx/cjs/api')
const { testDay } = requireTypeScript('./e2e/harness/testDay.ts', module.filename)

process.env.APP_ENV ??= 'e2e'

const shared = {
  setupFiles: ['<rootDir>/scripts/jest/testDay.js'],
  fakeTimers: { now: testDay }, // when a test asks for them without a time
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1', '^~/(.*)$': '<rootDir>/$1' },
  testPathIgnorePatterns: ['/node_modules/', '<rootDir>/(dist|build|android)/'],
  modulePathIgnorePatterns: ['<rootDir>/(dist|build|android)/'],
}

// Packages that ship code which Node can't load as it is.
const untranspiled = [
  'nitro-core',
  '@native-html',
  '@formatjs',
  '@jsamr',
  'stringify-entities',
  'character-entities',
  'apollo-upload-client',
  'extract-files',
  'is-plain-obj',
]
const [packagesToLeave, ...otherPatterns] = phonePreset.transformIgnorePatterns

const SCRIPTS = '\\.[jt]sx?$'
const [babelJest, babelOptions] = phonePreset.transform[SCRIPTS]
const toPhoneCode = [babelJest, { ...babelOptions, plugins: ['./scripts/jest/dynamicImport.js'] }]

/** The app's own code as it runs on an Android phone, with the native side mocked. Live tests' requests really leave. */
const phone = {
  ...shared,
  preset: 'jest-expo/android',
  displayName: 'phone',
  testMatch: ['<rootDir>/{src,routes}/**/*.test.{ts,tsx}'],
  testEnvironment: '<rootDir>/scripts/jest/phoneEnvironment.js',
  resolver: 'react-native-worklets/jest/resolver.js',
  setupFiles: [...shared.setupFiles, './jest.setup.js', '<rootDir>/scripts/jest/liveSetup.js'],
  setupFilesAfterEnv: ['<rootDir>/scripts/jest/livePatience.js'],
  moduleFileExtensions: [...phonePreset.moduleFileExtensions, 'mjs', 'cjs'],
  transform: { [SCRIPTS]: toPhoneCode, '\\.mjs$': toPhoneCode },
  transformIgnorePatterns: [
    packagesToLeave.replace('(?!(', `(?!(${untranspiled.join('|')}|`),
    ...otherPatterns,
  ],
}

const plainNode = {
  ...shared,
  testEnvironment: 'node',
  transform: { '\\.tsx?$': '<rootDir>/scripts/jest/typescript.js' },
}

const node = {
  ...plainNode,
  displayName: 'node',
  testMatch: ['<rootDir>/{sandbox,scripts}/**/*.test.ts'],
}

/** What a person does in the browser, in the built app. BUNDLER names a live one in its place. */
const journeys = {
  ...plainNode,
  globalSetup: '<rootDir>/scripts/jest/builtApp.js',
  displayName: 'journeys',
  testMatch: ['<rootDir>/e2e/**/*.journey.ts'],
  setupFilesAfterEnv: ['<rootDir>/scripts/jest/journeySetup.js'],
}

module.exports = {
  projects: [phone, node, journeys],
  // The first test of a cold machine also waits until its whole screen is translated.
  testTimeout: 90_000,
}
