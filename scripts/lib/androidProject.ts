import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, relative, resolve } from 'node:path'
import type { CheckResult } from './checks'
import { runTool } from './run'

const LEFT_BEHIND = /^(node_modules|\.git|\.expo|dist|build|android|ios)$/

/** Somebody who has built the app before gets a key for the maps. */
const LATER_SETTINGS = {
  GOOGLE_MAPS_API_KEY: 'a-later-key',
  PROD_FRONTEND_ENDPOINT: 'https://app.quorvelle.test',
}

/** What must stand in the generated project, whatever the generator says about its own success. */
const EXPECTED = [
  { file: 'app/src/main/AndroidManifest.xml', text: 'android:scheme="quorvelle"' },
  { file: 'app/src/main/AndroidManifest.xml', text: LATER_SETTINGS.GOOGLE_MAPS_API_KEY },
  {
    file: 'app/src/main/AndroidManifest.xml',
    text: 'android:host="app.quorvelle.test" android:pathPattern="/posts/..*"',
  },
  { file: 'app/build.gradle', text: "applicationId 'com.quorvelle.mobile'" },
  { file: 'app/src/main/res/values/strings.xml', text: 'Quorvelle' },
  { file: 'app/src/main/java/com/quorvelle/mobile/MainApplication.kt', text: 'InterSemiBold' },
  { file: 'app/src/main/res/mipmap-anydpi-v26/ic_launcher.xml', text: 'ic_launcher_foreground' },
]

/**
 * Generates the Android project from the app's config. In one that stands already it changes the settings, which building alone
 * would leave as they were, and keeps what Gradle has built.
 */
export const writeAndroidProject = (env: Record<string, string>, cwd = '.') =>
  runTool('expo', ['prebuild', '--platform', 'android', '--no-install', '--no-clean'], {
    cwd,
    env: { ...process.env, CI: '1', ...env },
  })

/** In a copy, so that nobody's own project changes. */
export async function checkAndroidProject(): Promise<CheckResult> {
  const copy = mkdtempSync(join(tmpdir(), 'quorvelle-android-'))
  try {
    cpSync('.', copy, { recursive: true, filter: source => !LEFT_BEHIND.test(relative('.', source)) })
    symlinkSync(resolve('node_modules'), join(copy, 'node_modules'), 'junction')
    for (const settings of [{}, LATER_SETTINGS]) {
      const { ok, output } = await writeAndroidProject({ APP_ENV: 'prod', ...settings }, copy)
      if (!ok) return { passed: 0, failed: 1, output }
    }
    const missing = EXPECTED.filter(({ file, text }) => !read(join(copy, 'android', file)).includes(text))
    return missing.length
      ? {
          passed: 0,
          failed: 1,
          output: missing.map(({ file, text }) => `android/${file} lacks ${text}`).join('\n'),
        }
      : { passed: 1, failed: 0 }
  } finally {
    rmSync(copy, { recursive: true })
  }
}

function read(file: string) {
  try {
    return readFileSync(file, 'utf8')
  } catch {
    return ''
  }
}
