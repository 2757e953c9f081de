/** Runs every check of the project and closes with one line: N passed, N failed. */
import { availableParallelism } from 'node:os'
import { Advice, command } from '~/scripts/lib/command'
import { checks, type Check, type CheckResult } from '~/scripts/lib/checks'
import { Slots } from '~/scripts/lib/slots'

const slots = new Slots(availableParallelism())

const results = new Map<string, Promise<CheckResult>>()

async function carryOut({ name, cores, after, run }: Check): Promise<CheckResult> {
  if (after) await results.get(after)
  return slots.use(cores, async () => {
    const startedAt = Date.now()
    const result = await run().catch((error: unknown): CheckResult => ({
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

/** `unit` is enough for "unit tests", and `android` names both that there are. */
function choose(wanted: string[]): Check[] {
  const fits = (word: string) => (check: Check) =>
    ` ${check.name}`.toLowerCase().includes(` ${word.toLowerCase()}`)
  const unknown = wanted.find(word => !checks.some(fits(word)))
  if (unknown !== undefined) {
    const names = checks.map(({ name }) => name).join(', ')
    throw new Advice(
      `There is no check "${unknown}", only: ${names}. A single test file runs with: npx jest PATH`,
    )
  }
  return wanted.length ? checks.filter(check => wanted.some(word => fits(word)(check))) : checks
}

command(async () => {
  const chosen = choose(process.argv.slice(2))
  for (const check of chosen) results.set(check.name, carryOut(check))
  const all = await Promise.all(results.values())
  const sum = (count: 'passed' | 'failed') => all.reduce((total, result) => total + result[count], 0)
  console.log(`\n${sum('passed')} passed, ${sum('failed')} failed`)
  process.exitCode = sum('failed') || !sum('passed') ? 1 : 0
})
