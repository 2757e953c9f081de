#!/usr/bin/env node
/**
 * `node scripts/run.mjs NAME …` installs the packages that are missing, then runs scripts/commands/NAME.ts.
 * This file alone must work before anything is installed, so it stays plain JavaScript without packages.
 */
import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { dirname } from 'node:path'
import { fileURLToPath } from 'node:url'

process.chdir(dirname(dirname(fileURLToPath(import.meta.url))))

const readJson = path => JSON.parse(readFileSync(path, 'utf8'))

const oldestNode = readJson('package.json').engines.node.replace('>=', '')
if (process.versions.node.localeCompare(oldestNode, 'en', { numeric: true }) < 0) {
  console.error(`Node ${oldestNode} or later is needed; this is ${process.versions.node}.`)
  process.exit(1)
}

/**
 * npm keeps a list of what it has installed; packages for other systems are rightly missing from it. It doesn't
 * notice when somebody deletes a folder.
 */
function isAnythingMissing() {
  if (!existsSync('node_modules/.package-lock.json')) return true
  const installed = readJson('node_modules/.package-lock.json').packages
  return Object.entries(readJson('package-lock.json').packages).some(
    ([path, { version, optional, devOptional }]) => {
      if (!path) return false // the project itself
      if (!installed[path]) return !(optional || devOptional)
      return installed[path].version !== version || !existsSync(`${path}/package.json`)
    },
  )
}

if (isAnythingMissing()) {
  console.log('Installing the packages (a few minutes the first time) …')
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    stdio: 'inherit',
    shell: process.platform === 'win32',
  })
  if (status !== 0) process.exit(status ?? 1)
}

const [name, ...args] = process.argv.slice(2)
process.argv = [process.argv[0], name, ...args]
const require = createRequire(import.meta.url)
require('tsx/cjs')
;(await import('tsx/esm/api')).register() // for import() in TypeScript files
try {
  require(`./commands/${name}.ts`)
} catch (error) {
  if (error.name !== 'ConfigError') throw error
  console.error(error.message)
  process.exit(1)
}
