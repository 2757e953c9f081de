/*
 * Compares the files that `emitContract` yields, by path, with those on disk and acts on the
 * difference alone. Unchanged files are not rewritten, and scripts that are no longer emitted are
 * deleted.
 */
import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { dirname, join, relative } from 'node:path'
import { emitContract } from './emitContract'

/**
 * Writes src/data/graphql/generated from schema.graphql and documents/. With --check it writes nothing, and
 * fails when a committed file is stale.
 */

const root = join(__dirname, '../..')
const contract = join(root, 'src/data/graphql')
const generated = join(contract, 'generated')

const readIfThere = (path: string) => {
  try {
    return readFileSync(path, 'utf8')
  } catch {
    return undefined
  }
}

const scriptsIn = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter(path => path.endsWith('.ts'))

async function main() {
  const isCheck = process.argv.includes('--check')
  // `scriptsIn` needs the folder to exist, as `readdirSync` throws on a missing one.
  mkdirSync(generated, { recursive: true })

  const files = await emitContract(contract)
  // A file that can't be read gives undefined, which equals no content, so a new file counts as
  // stale.
  const stale = [...files].filter(([path, content]) => readIfThere(join(generated, path)) !== content)
  // Only .ts files are candidates for removal; anything else in the folder stays.
  const leftOver = scriptsIn(generated)
    .filter(path => !files.has(path))
    .map(path => join(generated, path))

  if (isCheck) {
    const faults = [...stale.map(([path]) => join(generated, path)), ...leftOver]
    if (!faults.length) return
    console.error(
      `Stale, run "npm run graphql":\n${faults.map(path => `  ${relative(root, path)}`).join('\n')}`,
    )
    // Setting the exit code instead of exiting lets the message above be written out first.
    process.exitCode = 1
    return
  }

  for (const [path, content] of stale) {
    mkdirSync(dirname(join(generated, path)), { recursive: true })
    writeFileSync(join(generated, path), content)
  }
  for (const path of leftOver) rmSync(path)
  console.log(`${files.size} files, ${stale.length} written, ${leftOver.length} removed`)
}

main().catch((error: unknown) => {
  console.error(error instanceof Error ? error.message : error)
  process.exitCode = 1
})
