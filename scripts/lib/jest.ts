import { mkdtempSync, readFileSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { runTool } from './run'
import type { CheckResult } from './checks'

interface JestResult extends CheckResult {
  failedFiles: string[]
}

/** What of Jest's own report is read here. */
interface JestReport {
  numPassedTests: number
  numFailedTests: number
  numRuntimeErrorTestSuites: number
  testResults: { name: string; status: string; message: string }[]
}

/** Runs the tests of some projects of jest.config.js and counts them; only failures say more. */
async function runJest(projects: string[], workers: number, files: string[] = []): Promise<JestResult> {
  const folder = mkdtempSync(join(tmpdir(), 'quorvelle-jest-'))
  const reportFile = join(folder, 'report.json')
  try {
    const { ok, output } = await runTool('jest', [
      ...['--json', `--outputFile=${reportFile}`, `--maxWorkers=${workers}`, '--silent'],
      ...['--selectProjects', ...projects],
      ...(files.length ? ['--runTestsByPath', ...files] : []),
    ])
    const report = readReport(reportFile)
    if (!report) return { passed: 0, failed: 1, output, failedFiles: [] }
    const { numPassedTests: passed, numFailedTests, numRuntimeErrorTestSuites } = report
    const failed = numFailedTests + numRuntimeErrorTestSuites // a file that can't even be read is one failure
    const failures = report.testResults.filter(({ status }) => status === 'failed')
    const failedFiles = failures.map(({ name }) => name)
    // Jest can also fail as a whole, on a threshold or a crash at the end, with every test passed.
    return ok || failed
      ? { passed, failed, output: failures.map(suiteOf).join('\n\n'), failedFiles }
      : { passed, failed: 1, output: output.slice(-5000), failedFiles }
  } finally {
    rmSync(folder, { recursive: true })
  }
}

/**
 * Tests share the machine with every other check, and a browser or a server that gets no time misses a moment now and
 * then. A few files that failed are run once more, on the quieter machine. What passes only then counts, but is told:
 * it may be a real fault that needs quick thumbs.
 */
export async function runJestTwice(
  projects: string[],
  workers: number,
  files: string[] = [],
): Promise<CheckResult> {
  const first = await runJest(projects, workers, files)
  const { failedFiles } = first
  if (!failedFiles.length || failedFiles.length > MOST_SHAKY_FILES) return first
  const second = await runJest(projects, Math.ceil(workers / 4), failedFiles)
  return {
    passed: first.passed + first.failed - second.failed,
    failed: second.failed,
    output: second.output,
    remark: `${first.failed} passed only when run again, or not at all:\n\n${first.output}`,
  }
}

/** More than these don't fail by chance. */
const MOST_SHAKY_FILES = 5

const suiteOf = ({ name, message }: { name: string; message: string }) => `${name}\n${message}`

function readReport(file: string): JestReport | undefined {
  try {
    return JSON.parse(readFileSync(file, 'utf8'))
  } catch {
    return undefined
  }
}
