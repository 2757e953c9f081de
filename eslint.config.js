const expo = require('eslint-config-expo/flat')
const { defineConfig } = require('eslint/config')

/** Each block that sets `no-restricted-imports` replaces the one before: what holds everywhere is in all of them. */
const restrictImports = ({ paths = [], patterns = [] } = {}) => [
  'error',
  {
    paths: [
      {
        name: 'react',
        importNames: ['useEffectEvent'],
        message: 'Goes on with the first render in observers: take it from @/platform/useEffectEvent.',
      },
      ...paths,
    ],
    patterns: [
      {
        regex: '^expo-router/build/',
        message: 'Moves with every upgrade: add it to core/navigation/routerInternals.ts.',
      },
      ...patterns,
    ],
  },
]

/** What of React Native speaks to the device, and the folder of src/platform that does it on phone and page alike. */
const deviceFolders = {
  Alert: 'alert',
  AppState: 'appState',
  BackHandler: 'hardwareBack',
  Linking: 'linking',
  Share: 'share',
}

module.exports = defineConfig([
  {
    ignores: [
      'dist/**',
      'build/**',
      'android/**',
      'public/**',
      'src/data/graphql/generated/**',
      'src/orlim/icons/generated/**',
      '.expo/**',
    ],
  },
  expo,
  {
    rules: {
      'no-console': 'error',
      // A constant and its type may share a name; TypeScript itself reports the real ones.
      '@typescript-eslint/no-redeclare': 'off',
      'no-restricted-imports': restrictImports(),
      'no-restricted-syntax': [
        'error',
        {
          selector: 'JSXAttribute[name.name="accessibilityState"]',
          message: 'Has no effect in a browser: write aria-checked, aria-selected, aria-expanded, aria-busy.',
        },
      ],
      eqeqeq: ['error', 'smart'],
      'react/display-name': 'off',
      'import/no-duplicates': 'off',
      'import/namespace': 'off', // a quarter of the whole time, for what TypeScript finds itself
    },
  },
  {
    files: ['**/*.ts', '**/*.tsx'],
    languageOptions: { parserOptions: { projectService: true } },
    rules: {
      // What nobody waits for is said so by `void`. `log` catches its own failures.
      '@typescript-eslint/no-floating-promises': [
        'error',
        { allowForKnownSafeCalls: [{ from: 'file', name: 'log', path: 'src/core/analytics/log.ts' }] },
      ],
    },
  },
  {
    files: ['src/**', 'routes/**'],
    ignores: ['src/platform/**', '**/*.test.*'],
    rules: {
      'no-restricted-imports': restrictImports({
        paths: [
          ...Object.entries(deviceFolders).map(([name, folder]) => ({
            name: 'react-native',
            importNames: [name],
            message: `Take @/platform/${folder}, which works in a browser too and which journeys can steer.`,
          })),
          {
            name: 'react-native',
            importNames: ['Platform'],
            message:
              'What differs between phone and page has a folder in src/platform, with a file for each.',
          },
          {
            name: 'react-native',
            importNames: ['KeyboardAvoidingView'],
            message: 'Right only at the top of the screen: take @/orlim/atoms/AboveKeyboard.',
          },
        ],
        patterns: [
          {
            regex: '^expo-(?!(router|image|linear-gradient|video|crypto|splash-screen)(/|$))',
            message:
              'Take the folder of src/platform that wraps it, or add one with a file for phone and page.',
          },
        ],
      }),
    },
  },
  {
    files: ['src/core/navigation/routerInternals.ts'],
    rules: { 'no-restricted-imports': 'off' },
  },
  {
    files: ['jest.*.js', '**/*.test.ts', '**/*.test.tsx'],
    languageOptions: { globals: { jest: 'readonly' } },
  },
  { files: ['scripts/**', 'sandbox/**', 'e2e/**', '*.config.*'], rules: { 'no-console': 'off' } },
])
