import { readdirSync, readFileSync, rmSync, statSync, utimesSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { settings } from '~/app.config'
import { checkFirstScripts, loadSharedScriptsLate } from './sharedScripts'
import { runTool, type RunResult } from './run'
import { startApart } from './startApart'

const SOURCES = ['src', 'routes', 'assets', 'public']
/** They decide what becomes of the sources. */
const TOOLS = [
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'scripts/lib/appBuild.ts',
  'scripts/lib/sharedScripts.ts',
  'scripts/lib/startApart.ts',
]

/** Folders count too: theirs is the only date that changes when a file is removed. */
export function newestChange(paths: string[]): number {
  return Math.max(
    0,
    ...paths.flatMap(path => {
      const found = statSync(path, { throwIfNoEntry: false })
      if (!found) return []
      if (!found.isDirectory()) return found.mtimeMs
      return [found.mtimeMs, newestChange(readdirSync(path).map(name => join(path, name)))]
    }),
  )
}

export interface AppBuild {
  environment: 'dev' | 'e2e' | 'storybook' | 'prod'
  platform: 'web' | 'android'
  folder: string
}

/** The phone's production build, but for the native code around it. */
export const androidBuild: AppBuild = { environment: 'prod', platform: 'android', folder: 'dist/android' }

/** What journeys walk through. */
export const journeyBuild: AppBuild = { environment: 'e2e', platform: 'web', folder: 'dist/e2e' }

/** It lies in the build, so that whoever deletes that deletes both. */
const stampOf = ({ folder }: AppBuild) => join(folder, '.built')

/**
 * A build is of its sources and of the settings that were given. What the others are by default follows from APP_ENV, and
 * whoever asks here may have another one than the build: Jest has.
 */
const settingsOf = ({ environment }: AppBuild) =>
  JSON.stringify({ ...process.env, APP_ENV: environment }, Object.keys(settings))

export function isBuilt(build: AppBuild) {
  const stamp = statSync(stampOf(build), { throwIfNoEntry: false })
  return (
    stamp !== undefined &&
    stamp.mtimeMs > newestChange([...SOURCES, ...TOOLS]) &&
    readFileSync(stampOf(build), 'utf8') === settingsOf(build)
  )
}

/** The one script of an Android build. */
export function findScript({ folder }: AppBuild): string {
  const { fileMetadata } = JSON.parse(readFileSync(join(folder, 'metadata.json'), 'utf8'))
  return join(folder, fileMetadata.android.bundle)
}

/** Bundles the app unless that was done since the last change. */
export async function buildApp(build: AppBuild): Promise<RunResult> {
  if (isBuilt(build)) return { ok: true, output: 'unchanged since the last build' }
  const startedAt = new Date()
  rmSync(stampOf(build), { force: true })
  const result = await runTool(
    'expo',
    [
      ...['export', '--platform', build.platform, '--output-dir', build.folder],
      ...(build.platform === 'android' ? ['--no-minify', '--no-bytecode'] : []), // as Gradle asks for it
    ],
    { env: { ...process.env, APP_ENV: build.environment, NODE_ENV: 'production' } },
  )
  if (result.ok) {
    if (build.platform === 'web') {
      const problem = checkFirstScripts(build.folder)
      if (problem) return { ok: false, output: problem }
      loadSharedScriptsLate(build.folder)
      startApart(build.folder)
    }
    writeFileSync(stampOf(build), settingsOf(build))
    utimesSync(stampOf(build), startedAt, startedAt) // what was saved while it ran may not be in it
  }
  return result
}
