import { availableParallelism, totalmem } from 'node:os'
import { checkAndroidProject } from './androidProject'
import { compile } from '../phone/compile'
import { androidBuild, buildApp, findScript, journeyBuild } from './appBuild'
import { ensureChromium, preferLightChromium } from './chromium'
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
  /** Done before the check itself begins. It needs fewer cores, so that others can run beside it. */
  prepare?: { cores: number; run: () => Promise<unknown> }
  /** The check above it in the list whose end it waits for. */
  after?: string
  /** Where its test files lie, any of which can be run alone. */
  tests?: { folders: string[]; ending: RegExp }
  /** With the test files that it is for, or with none for all of them. */
  run: (files: string[]) => Promise<CheckResult>
}

/** One check made of several runs: it passes as a whole or not at all. */
const asOne = async (...runs: Promise<RunResult>[]): Promise<CheckResult> => {
  const failures = (await Promise.all(runs)).filter(({ ok }) => !ok)
  const isFine = failures.length === 0
  return { passed: +isFine, failed: +!isFine, output: failures.map(({ output }) => output).join('\n') }
}

const GENERATORS = ['graphql', 'texts', 'emojis']

const cores = availableParallelism()

/** What a worker of the tests takes at most: for journeys with its browser and its sandbox. */
const WORKER_MEMORY = 0.75 * 1024 ** 3

/** One for each core, as far as half the memory holds them. */
const workers = Math.max(Math.ceil(cores / 2), Math.min(cores, Math.floor(totalmem() / 2 / WORKER_MEMORY)))

/**
 * For the two long checks: more than half of the cores, so that they run one after the other, which is faster than side by
 * side. The cores that are left are for small checks.
 */
const nearlyAllCores = Math.max(Math.ceil(cores / 2) + 1, cores - 2)

/** Among them they load most of the libraries, and all that every screen needs. */
const BROADEST_TESTS = ['src/shell', 'src/orlim/organisms/BottomSheet.test.tsx']

/**
 * On a new machine every worker translates whatever its tests load, and at first all of them load the same: eight do it
 * eight times. So one goes ahead.
 */
const translateFirst = () => runTool('jest', ['--selectProjects=phone', '--maxWorkers=1', ...BROADEST_TESTS])

async function prepareChromium() {
  await preferLightChromium() // not beside the other: apt lets in only one
  return ensureChromium()
}

/** What came of that. Where it failed, it would take as long to fail again. */
let preparedChromium: ReturnType<typeof ensureChromium> | undefined

const prepareJourneys = () => Promise.all([buildApp(journeyBuild), (preparedChromium = prepareChromium())])

async function runJourneys(files: string[]): Promise<CheckResult> {
  const advice = await (preparedChromium ?? ensureChromium())
  if (advice) return { passed: 0, failed: 1, output: advice }
  return runJestTwice(['journeys'], workers, files)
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

/**
 * They begin in this order, as there is room: first what the two long ones need, then all that is small, and the long ones
 * at the end, one after the other.
 */
export const checks: Check[] = [
  {
    name: 'journeys',
    cores: nearlyAllCores,
    prepare: { cores: 3, run: prepareJourneys }, // a failed build is told by the journeys, which try again
    tests: { folders: ['e2e'], ending: /\.journey\.ts$/ },
    run: runJourneys,
  },
  { name: 'Android bundle', cores: 3, run: () => asOne(buildAndroidBundle()) },
  {
    name: 'unit tests',
    cores: nearlyAllCores,
    prepare: { cores: 1, run: translateFirst },
    tests: { folders: ['src', 'routes', 'sandbox', 'scripts'], ending: /\.test\.tsx?$/ },
    run: files => runJestTwice(['phone', 'node'], workers, files),
  },
  {
    name: 'lint',
    cores: 1, // three of the four are short
    run: () =>
      asOne(
        runTool('eslint', ['.', '--max-warnings', '0']),
        runTool('depcruise', ['src', 'routes']),
        runTool('knip', []),
        runTool('prettier', ['.', '--check', '--log-level', 'warn']),
      ),
  },
  { name: 'types', cores: 1, run: () => asOne(runTool('tsc', ['--noEmit'])) },
  { name: 'Android project', cores: 1, run: checkAndroidProject },
  {
    name: 'generated files',
    cores: 1,
    run: () => asOne(...GENERATORS.map(name => runTool('tsx', [`scripts/${name}/generate.ts`, '--check']))),
  },
  { name: 'phone', cores: 1, after: 'Android bundle', run: walkOnPhone },
]
