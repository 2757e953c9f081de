import { availableParallelism, totalmem } from 'node:os'
import { checkAndroidProject } from './androidProject'
import { compile } from '../phone/compile'
import { androidBuild, buildApp, findScript } from './appBuild'
import { ensureChromium } from './chromium'
import { runJestTwice } from './jest'
import { run, runTool, type RunResult } from './run'

export interface CheckResult {
  passed: number
  failed: number
  /** Shown when something failed. */
  output?: string
  /** Shown in any case. */
  remark?: string
  /** What a check that passed has done, where that is worth reading. */
  account?: string
}

export interface Check {
  name: string
  /** How many cores it keeps busy. */
  cores: number
  /** The check above it in the list whose end it waits for. */
  after?: string
  run: () => Promise<CheckResult>
}

/** One check made of several runs: it passes as a whole or not at all. */
const asOne = async (...runs: Promise<RunResult>[]): Promise<CheckResult> => {
  const failures = (await Promise.all(runs)).filter(({ ok }) => !ok)
  const isFine = failures.length === 0
  return { passed: +isFine, failed: +!isFine, output: failures.map(({ output }) => output).join('\n') }
}

const GENERATORS = ['graphql', 'texts', 'emojis']

const halfTheCores = Math.max(1, Math.floor(availableParallelism() / 2))

/** What a worker of the journeys takes at most, with its browser and its sandbox. */
const JOURNEY_MEMORY = 0.75 * 1024 ** 3

/** Journeys wait more than they work: half the cores carry one for each that there is, if half the memory holds them. */
const journeyWorkers = Math.max(
  halfTheCores,
  Math.min(availableParallelism(), Math.floor(totalmem() / 2 / JOURNEY_MEMORY)),
)

async function runJourneys(): Promise<CheckResult> {
  const advice = await ensureChromium()
  if (advice) return { passed: 0, failed: 1, output: advice }
  const build = await buildApp({ environment: 'e2e', platform: 'web', folder: 'dist/e2e' })
  return build.ok
    ? runJestTwice(['journeys'], journeyWorkers)
    : { passed: 0, failed: 1, output: build.output }
}

/** Builds the script that a phone runs, and has the phone's engine read it. */
async function buildAndroidBundle(): Promise<RunResult> {
  const build = await buildApp(androidBuild)
  return build.ok ? compile(findScript(androidBuild)) : build
}

async function walkOnPhone(): Promise<CheckResult> {
  const { ok, output } = await run(process.execPath, ['scripts/run.mjs', 'phone'])
  return { passed: +ok, failed: +!ok, output, account: output }
}

/** The longest first, so that nothing long is left for the end. */
export const checks: Check[] = [
  { name: 'journeys', cores: halfTheCores, run: runJourneys },
  { name: 'types', cores: 1, run: () => asOne(runTool('tsc', ['--noEmit'])) },
  {
    name: 'lint',
    cores: 2,
    run: () =>
      asOne(
        runTool('eslint', ['.', '--max-warnings', '0']),
        runTool('depcruise', ['src', 'routes']),
        runTool('knip', []),
        runTool('prettier', ['.', '--check', '--log-level', 'warn']),
      ),
  },
  {
    name: 'unit tests',
    cores: halfTheCores,
    run: () => runJestTwice(['phone', 'live', 'node'], halfTheCores),
  },
  {
    name: 'generated files',
    cores: 1,
    run: () => asOne(...GENERATORS.map(name => runTool('tsx', [`scripts/${name}/generate.ts`, '--check']))),
  },
  { name: 'Android bundle', cores: 3, run: () => asOne(buildAndroidBundle()) },
  { name: 'phone', cores: 1, after: 'Android bundle', run: walkOnPhone },
  { name: 'Android project', cores: 1, run: checkAndroidProject },
]
