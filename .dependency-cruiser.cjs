/**
 * The rooms of the app, top to bottom. A file imports from its own room and from those below it, never
 * upwards and never in a circle; type-only imports are free. docs/architecture.md tells what lives where.
 */
const rooms = [
  '^routes/',
  '^src/shell/',
  '^src/modules/',
  '^src/session/',
  '^src/orlim/',
  '^src/data/availability/',
  '^src/data/stores/',
  '^src/data/rights/',
  '^src/data/context/',
  '^src/data/graphql/',
  '^src/data/rest/',
  '^src/data/http/',
  '^src/core/',
  '^src/platform/',
  '^src/locales/',
]
const byValue = { dependencyTypesNot: ['type-only'] }

module.exports = {
  forbidden: [
    ...rooms.slice(1).map((room, index) => ({
      name: `down-only ${room}`,
      severity: 'error',
      from: { path: room },
      to: { path: rooms.slice(0, index + 1), ...byValue },
    })),
    { name: 'no-circle', severity: 'error', from: {}, to: { circular: true, viaOnly: byValue } },
    {
      // What it needs is handed down to it, or lies in core. Its stories and tests may know no more.
      name: 'the-design-system-asks-nobody',
      severity: 'error',
      from: { path: '^src/orlim/' },
      to: { path: '^src/data/' },
    },
    {
      name: 'features-meet-at-the-door',
      severity: 'error',
      from: { path: '^src/modules/([^/]+)/' },
      to: { path: '^src/modules/', pathNot: ['^src/modules/$1/', '^src/modules/[^/]+/index\\.tsx?$'] },
    },
    {
      // A feature's folders are places in the app. What several of them need lies in its `components` and `records`.
      name: 'places-keep-to-themselves',
      severity: 'error',
      from: { path: '^src/modules/([^/]+)/([^/]+)/' },
      to: {
        path: '^src/modules/$1/[^/]+/',
        pathNot: ['^src/modules/$1/$2/', '^src/modules/$1/(components|records)/'],
      },
    },
    {
      name: 'records-know-no-components',
      severity: 'error',
      from: { path: '^src/modules/([^/]+)/records/' },
      to: { path: '^src/modules/$1/components/', ...byValue },
    },
    {
      name: 'documents-one-by-one',
      severity: 'error',
      from: { path: '^(src|routes)/', pathNot: '\\.test\\.' },
      to: { path: '^src/data/graphql/generated/index\\.ts$' },
    },
    {
      name: 'the-app-stands-without-the-sandbox',
      severity: 'error',
      from: { path: '^(src|routes)/', pathNot: '\\.live\\.test\\.tsx?$' },
      to: { path: '^(sandbox|e2e|scripts)/' },
    },
  ],
  options: {
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
    doNotFollow: { path: 'node_modules' },
  },
}
