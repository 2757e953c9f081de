const expo = require('eslint-config-expo/flat')
const { defineConfig } = require('eslint/config')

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
      'no-restricted-imports': [
        'error',
        {
          paths: [
            {
              name: 'react',
              importNames: ['useEffectEvent'],
              message: 'Goes on with the first render in observers: take it from @/platform/useEffectEvent.',
            },
          ],
        },
      ],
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
    },
  },
  {
    files: ['jest.*.js', '**/*.test.ts', '**/*.test.tsx'],
    languageOptions: { globals: { jest: 'readonly' } },
  },
  { files: ['scripts/**', 'sandbox/**', 'e2e/**', '*.config.*'], rules: { 'no-console': 'off' } },
])
