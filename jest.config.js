const preset = require('jest-expo/jest-preset');
const more = ['nitro-core', '@native-html', '@jsamr', 'stringify-entities', 'character-entities', 'apollo-upload-client', 'extract-files', 'is-plain-obj'];
module.exports = {
  moduleNameMapper: { "^@/(.*)$": "<rootDir>/src/$1" },
  preset: 'jest-expo',
  resolver: 'react-native-worklets/jest/resolver.js',
  setupFiles: ['./jest.setup.js'],
  moduleFileExtensions: ['ts', 'tsx', 'js', 'jsx', 'mjs', 'cjs', 'json'],
  transform: { '\\.mjs$': preset.transform['\\.[jt]sx?$'] },
  transformIgnorePatterns: [preset.transformIgnorePatterns[0].replace('(?!(', `(?!(${more.join('|')}|`), ...preset.transformIgnorePatterns.slice(1)],
};
