/** Runs every check of the project and closes with one line: N passed, N failed. */
import { availableParallelism } from 'node:os'
import { checks, type Check, type CheckResult } from '~/scripts/lib/checks'
import { Slots } from '~/scripts/lib/slots'

const slots = new Slots(availableParallelism())

async function carryOut({ name, cores, run }: Check): Promise<CheckResult> {
  return slots.use(cores, async () => {
    const startedAt = Date.now()
    const result = await run().catch((error: unknown): CheckResult => ({
      passed: 0,
      failed: 1,
      output: error instanceof Error ? error.stack : String(error),
    }))
    const { passed, failed, output } = result
    const seconds = `${Math.round((Date.now() - startedAt) / 1000)} s`
    if (failed) console.log(`\nFAILED  ${name}: ${failed} of ${passed + failed}, ${seconds}\n\n${output}\n`)
    else console.log(`ok      ${name}${passed > 1 ? `: ${passed}` : ''}, ${seconds}`)
    return result
  })
}

async function main() {
  const wanted = process.argv.slice(2)
  const chosen = wanted.length ? checks.filter(({ name }) => wanted.includes(name)) : checks
  const results = await Promise.all(chosen.map(carryOut))
  const sum = (count: 'passed' | 'failed') => results.reduce((total, result) => total + result[count], 0)
  console.log(`\n${sum('passed')} passed, ${sum('failed')} failed`)
  process.exitCode = sum('failed') || !sum('passed') ? 1 : 0
}

void main()
