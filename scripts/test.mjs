#!/usr/bin/env node
/** Runs every check of the project and closes with one line: N passed, N failed. */
import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'

const run = (command, args) => spawnSync(command, args, { stdio: 'inherit', shell: false }).status === 0

if (!existsSync('node_modules/.package-lock.json') && !run('npm', ['ci', '--no-audit', '--no-fund'])) process.exit(1)

const checks = [
  ['types', 'npx', ['tsc', '--noEmit']],
  ['lint', 'npm', ['run', '--silent', 'lint']],
]
const failed = checks.filter(([name, command, args]) => {
  const ok = run(command, args)
  console.log(`${ok ? 'ok' : 'FAILED'}  ${name}`)
  return !ok
})
console.log(`${checks.length - failed.length} passed, ${failed.length} failed`)
process.exit(failed.length ? 1 : 0)
