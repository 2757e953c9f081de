import { existsSync, readFileSync, writeFileSync } from 'node:fs'
import { relative } from 'node:path'

/**
 * Brings a generated file up to date. One that is up to date stays untouched, or the next start would build the whole
 * app anew. With --check it is never written: it fails, and `command` is named.
 */
export function keepUpToDate(file: string, wanted: string, command: string) {
  if (existsSync(file) && readFileSync(file, 'utf8') === wanted) return
  if (!process.argv.includes('--check')) return writeFileSync(file, wanted)
  console.error(`${relative('', file)} is stale: run \`${command}\``)
  process.exitCode = 1
}
