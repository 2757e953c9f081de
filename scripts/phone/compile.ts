import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { run } from '../lib/run'

const COMPILERS: Partial<Record<NodeJS.Platform, string>> = {
  linux: 'linux64-bin/hermesc',
  darwin: 'osx-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
}

/** Has the phone's engine read the app's script, as a release does, and says what it refuses. */
export async function compile(script: string) {
  const compiler = COMPILERS[process.platform]
  if (!compiler) return { ok: false, output: `The phone's engine has no compiler for ${process.platform}` }
  const folder = mkdtempSync(join(tmpdir(), 'quorvelle-engine-'))
  try {
    return await run(resolve('node_modules/hermes-compiler/hermesc', compiler), [
      ...['-emit-binary', '-O0', '-w', '-out', join(folder, 'app.hbc')],
      script,
    ])
  } finally {
    rmSync(folder, { recursive: true })
  }
}
