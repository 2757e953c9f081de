import { spawn, type SpawnOptions } from 'node:child_process'
import { resolve } from 'node:path'

export interface RunResult {
  ok: boolean
  output: string
}

const children = new Set<number>()

// What we started ends with us, its own helpers included (they share its process group).
process.on('exit', () => {
  for (const pid of children) {
    try {
      process.kill(-pid)
    } catch {
      // already gone
    }
  }
})
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const) process.on(signal, () => process.exit(1))

/** Runs one of the project's own tools (or Node itself) and keeps what it prints. */
export function run(command: string, args: string[], options: SpawnOptions = {}): Promise<RunResult> {
  return new Promise(settle => {
    const child = spawn(command, args, {
      stdio: ['ignore', 'pipe', 'pipe'],
      detached: true,
      ...options,
      env: { ...process.env, ...TOOLS_STAY_LOCAL, ...options.env },
    })
    if (child.pid) children.add(child.pid)
    const chunks: Buffer[] = []
    child.stdout?.on('data', (chunk: Buffer) => chunks.push(chunk))
    child.stderr?.on('data', (chunk: Buffer) => chunks.push(chunk))
    child.on('error', error => settle({ ok: false, output: error.message }))
    child.on('close', code => {
      if (child.pid) children.delete(child.pid)
      settle({ ok: code === 0, output: Buffer.concat(chunks).toString().trim() })
    })
  })
}

/**
 * Expo's tools otherwise ask their makers' servers about versions, and report how they are used. What somebody has
 * written into .env.local is for their release, and must decide nothing here.
 */
const TOOLS_STAY_LOCAL = {
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
  EXPO_NO_TYPESCRIPT_SETUP: '1',
  EXPO_NO_DOTENV: '1',
}

/** A program that came with a package. */
export const runTool = (name: string, args: string[], options?: SpawnOptions) =>
  run(resolve('node_modules/.bin', name), args, options)
