import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { runTool } from './run'
import type { CheckResult } from './checks'

/** What of Jest's own report is read here. */
interface JestReport {
  numPassedTests: number
  numFailedTests: number
  numRuntimeErrorTestSuites: number
  testResults: { name: string; status: string; message: string }[]
}

/** Runs the tests of some projects of jest.config.js and counts them; only failures say more. */
export async function runJest(projects: string[], workers: number): Promise<CheckResult> {
  const folder = mkdtempSync(join(tmpdir(), 'quorvelle-jest-'))
  const reportFile = join(folder, 'report.json')
  try {
    const { ok, output } = await runTool('jest', [
      ...['--json', `--outputFile=${reportFile}`, `--maxWorkers=${workers}`, '--silent'],
      ...['--selectProjects', ...projects],
    ])
    const report = readReport(reportFile)
    if (!report) return { passed: 0, failed: 1, output }
    const { numPassedTests: passed, numFailedTests, numRuntimeErrorTestSuites } = report
    const failed = numFailedTests + numRuntimeErrorTestSuites // a file that can't even be read is one failure
    const messages = report.testResults.filter(({ status }) => status === 'failed').map(suiteOf)
    // Jest can also fail as a whole, on a threshold or a crash at the end, with every test passed.
    return ok || failed
      ? { passed, failed, output: messages.join('\n\n') }
      : { passed, failed: 1, output: output.slice(-5000) }
  } finally {
    rmSync(folder, { recursive: true })
  }
}

const suiteOf = ({ name, message }: { name: string; message: string }) => `${name}\n${message}`

function readReport(file: string): JestReport | undefined {
  try {
    return JSON.parse(readFileSync(file, 'utf8'))
  } catch {
    return undefined
  }
}
