const { readFileSync } = require('node:fs')
const { dirname, join } = require('node:path')

// The bundler keeps whole libraries, used or not. What leaves files out stays here: the cache notices this file's changes.

const rxjsIndex = readFileSync(
  join(dirname(require.resolve('rxjs/package.json')), 'dist/esm5/index.js'),
  'utf8',
)
const rxjsFiles = new Map(
  [...rxjsIndex.matchAll(/^export \{ (.+) \} from '\.\/(.+)'/gm)].flatMap(([, names, file]) =>
    names.split(', ').map(name => [name, `rxjs/${file}`]),
  ),
)

/** `import { map } from 'rxjs'` brings the file of `map`, not all two hundred. */
function importFromRxjsFiles({ types: t }) {
  const split = (path, createDeclaration) => {
    const { source, specifiers } = path.node
    if (source?.value !== 'rxjs') return
    const files = specifiers.map(({ imported, local }) => rxjsFiles.get((imported ?? local).name))
    if (files.length === 0 || files.includes(undefined)) return // `* as rxjs`
    path.replaceWithMultiple(
      specifiers.map((specifier, index) => createDeclaration(specifier, t.stringLiteral(files[index]))),
    )
  }
  return {
    visitor: {
      ImportDeclaration: path => split(path, (specifier, file) => t.importDeclaration([specifier], file)),
      ExportNamedDeclaration: path =>
        split(path, (specifier, file) => t.exportNamedDeclaration(null, [specifier], file)),
    },
  }
}

module.exports = api => {
  api.cache(true)
  return { presets: ['babel-preset-expo'], plugins: [importFromRxjsFiles] }
}
