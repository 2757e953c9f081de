/** Runs every check of the project and closes with one line: N passed, N failed. */
import { readdirSync } from 'node:fs'
import { availableParallelism } from 'node:os'
import { join } from 'node:path'
import { Advice, command } from '~/scripts/lib/command'
import { checks, type Check, type CheckResult } from '~/scripts/lib/checks'
import { Slots } from '~/scripts/lib/slots'

const slots = new Slots(availableParallelism())

const results = new Map<string, Promise<CheckResult>>()

async function carryOut({ name, cores, prepare, after, run }: Check, files: string[]): Promise<CheckResult> {
  // Without it the check does the same itself, or says what is wrong.
  if (prepare && !files.length) await slots.use(prepare.cores, prepare.run).catch(() => {})
  if (after) await results.get(after)
  return slots.use(cores, async () => {
    const startedAt = Date.now()
    const result = await run(files).catch((error: unknown): CheckResult => ({
      passed: 0,
      failed: 1,
      output: error instanceof Error ? error.stack : String(error),
    }))
    const { passed, failed, output, remark, account } = result
    const seconds = `${Math.round((Date.now() - startedAt) / 1000)} s`
    if (remark) console.log(`\nSHAKY   ${name}: ${remark}\n`)
    if (failed) console.log(`\nFAILED  ${name}: ${failed} of ${passed + failed}, ${seconds}\n\n${output}\n`)
    else console.log(`ok      ${name}${passed > 1 ? `: ${passed}` : ''}, ${seconds}`)
    if (account && !failed) console.log(account.replace(/^/gm, '          '))
    return result
  })
}

const endOf = (path: string) => path.replaceAll('\\', '/').split('/').at(-1)?.split('.')[0]

/** The test files that a word means: those of that name, else all that have it in their path. */
function findTests({ tests }: Check, word: string): string[] {
  if (!tests) return []
  const files = tests.folders
    .flatMap(folder => readdirSync(folder, { recursive: true }).map(name => join(folder, String(name))))
    .filter(path => tests.ending.test(path))
  const named = files.filter(path => endOf(path) === endOf(word) && path.includes(word))
  return named.length ? named : files.filter(path => path.toLowerCase().includes(word.toLowerCase()))
}

/**
 * `unit` is enough for "unit tests", and `android` names both that there are. Any other word names test files of the
 * checks that stand beside it, or of any.
 */
function choose(words: string[]): { check: Check; files: string[] }[] {
  const fits = (word: string) => (check: Check) =>
    ` ${check.name}`.toLowerCase().includes(` ${word.toLowerCase()}`)
  const isCheck = (word: string) => checks.some(fits(word))
  const wanted = words.filter(isCheck)
  const chosen = wanted.length ? checks.filter(check => wanted.some(word => fits(word)(check))) : checks
  const names = words.filter(word => !isCheck(word))
  if (!names.length) return chosen.map(check => ({ check, files: [] }))

  const unknown = names.find(name => chosen.every(check => !findTests(check, name).length))
  if (unknown !== undefined) {
    const all = checks.map(({ name }) => name).join(', ')
    throw new Advice(`"${unknown}" is no test file there, and no check. These are: ${all}.`)
  }
  return chosen
    .map(check => ({ check, files: names.flatMap(name => findTests(check, name)) }))
    .filter(({ check, files }) => files.length || (!check.tests && wanted.length))
}

command(async () => {
  const chosen = choose(process.argv.slice(2))
  for (const { check, files } of chosen) results.set(check.name, carryOut(check, files))
  const all = await Promise.all(results.values())
  const sum = (count: 'passed' | 'failed') => all.reduce((total, result) => total + result[count], 0)
  console.log(`\n${sum('passed')} passed, ${sum('failed')} failed`)
  process.exitCode = sum('failed') || !sum('passed') ? 1 : 0
})
