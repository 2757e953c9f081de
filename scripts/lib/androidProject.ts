/*
 * Checks that the app's config yields the right Android project, by generating one and searching
 * its files for expected text. The work happens in a temporary copy that borrows the installed
 * packages: once without settings, then again over the result with release settings in .env.local.
 * After each run a list of expectations is turned into problem lines, and at the end the settings
 * are read back the way a Gradle build reads them. No problem line means one passed check.
 */
import { cpSync, mkdirSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join, relative, resolve } from 'node:path'
import { settings } from '~/app.config'
import type { CheckResult } from './checks'
import { run, runTool } from './run'

/**
 * Matched against the path relative to the project, so it skips these at the top level alone:
 * android goes, modules/quorvelle-device/android stays and is examined later.
 */
const LEFT_BEHIND = /^(node_modules|\.git|\.expo|dist|build|android|ios|\.env.*)$/

const MANIFEST = 'android/app/src/main/AndroidManifest.xml'
const RESOURCES = 'android/app/src/main/res'

/**
 * Puts the name into the value, so that mixed-up settings show: GOOGLE_MAPS_API_KEY becomes
 * the-GOOGLE_MAPS_API_KEY, and a name ending in _ENDPOINT gets a URL.
 */
const nameValue = (name: string) => `${name.endsWith('_ENDPOINT') ? 'https://' : ''}the-${name}`

/** What a release may be told. Each setting has some value, so that the app must have got every one. */
const RELEASE_SETTINGS = {
  ...Object.fromEntries(Object.keys(settings).map(name => [name, nameValue(name)])),
  APP_ENV: 'prod',
  PROD_FRONTEND_ENDPOINT: 'https://app.quorvelle.test',
  UPDATES_URL: 'https://updates.quorvelle.test',
  GOOGLE_SERVICES_FILE: './google-services.json',
  TAP_AND_PAY_FOLDER: './tap and pay',
  VERSION_CODE: '42',
  VERSION_NAME: '7.8.9',
}

type Environment = Record<string, string | undefined>

interface Expectation {
  file: string
  /** What must stand there, whatever the generator says about its own success. */
  has?: string[]
  lacks?: string[]
}

const blocked = (permission: string) => `"android.permission.${permission}" tools:node="remove"`

/**
 * Expected with and without settings, so both lists below begin with it. The PNG is searched as
 * text too: its signature contains those three letters.
 */
const ALWAYS: Expectation[] = [
  {
    file: MANIFEST,
    has: [
      'android:scheme="quorvelle"',
      '"android.permission.SCHEDULE_EXACT_ALARM"/>',
      '"android.permission.CAMERA"/>',
      '"android.permission.WRITE_EXTERNAL_STORAGE" android:maxSdkVersion="32"',
      '"android.permission.ACCESS_FINE_LOCATION"/>',
      ...['RECORD_AUDIO', 'SYSTEM_ALERT_WINDOW', 'READ_EXTERNAL_STORAGE'].map(blocked),
      '"com.reactnativestripesdk.StripeFileProvider" tools:node="remove"',
      '|navigation"',
      '"expo.modules.notifications.default_notification_icon" android:resource="@drawable/notification_icon"',
    ],
  },
  { file: `${RESOURCES}/drawable-xxhdpi/notification_icon.png`, has: ['PNG'] },
  { file: `${RESOURCES}/mipmap-anydpi-v26/ic_launcher.xml`, has: ['ic_launcher_foreground'] },
  { file: `${RESOURCES}/values/strings.xml`, has: ['Quorvelle'] },
  { file: 'android/app/build.gradle', has: ["applicationId 'com.quorvelle.mobile'"] },
  { file: 'android/app/src/main/java/com/quorvelle/mobile/MainApplication.kt', has: ['InterSemiBold'] },
  {
    file: 'android/app/src/main/java/com/quorvelle/mobile/MainActivity.kt',
    has: ['if (savedInstanceState != null) intent.data = null', 'setIntent(intent)'],
  },
]

/**
 * The line break after versionCode 1 matters: without it, versionCode 17 would match as well.
 */
const WITHOUT_SETTINGS: Expectation[] = [
  ...ALWAYS,
  { file: 'android/app/build.gradle', has: ['versionCode 1\n'], lacks: ['com.google.gms.google-services'] },
  { file: 'android/gradle.properties', lacks: ['tapAndPay', 'extraMavenRepos'] },
  {
    // Google's library is in no public repository: asked for without its folder, it lets every build fail.
    file: 'modules/quorvelle-device/android/build.gradle',
    has: [
      "def hasTapAndPay = findProperty('quorvelle.tapAndPay') == 'true'",
      "if (!hasTapAndPay) exclude group: 'com.google.android.gms', module: 'play-services-tapandpay'",
    ],
  },
]

/**
 * Checked after the second generation over the first, so ALWAYS also has to survive a rerun. The
 * folder with spaces has to arrive percent-encoded, as tap%20and%20pay.
 */
const AS_RELEASE: Expectation[] = [
  ...ALWAYS,
  {
    file: MANIFEST,
    has: [
      RELEASE_SETTINGS.UPDATES_URL,
      'the-GOOGLE_MAPS_API_KEY',
      'android:host="app.quorvelle.test" android:pathPattern="/posts/..*"',
    ],
  },
  {
    file: 'android/app/build.gradle',
    has: ['versionCode 42\n', 'versionName "7.8.9"', 'com.google.gms.google-services'],
  },
  { file: `${RESOURCES}/values/strings.xml`, has: ['"expo_runtime_version">7.8.9<'] },
  { file: 'android/app/google-services.json', has: ['{}'] },
  { file: 'android/gradle.properties', has: ['/tap%20and%20pay"}]', 'quorvelle.tapAndPay=true'] },
]

/**
 * Generates the Android project from the app's config. In one that stands already it changes the settings, which building alone
 * would leave as they were, and keeps what Gradle has built.
 */
export const writeAndroidProject = (env: Environment, cwd = '.') =>
  runTool('expo', ['prebuild', '--platform', 'android', '--no-install', '--no-clean'], {
    cwd,
    env: { ...process.env, CI: '1', ...env },
  })

/** The settings as the released app will find them: Gradle reads the config once more, in a process of its own. */
async function readSettingsAsGradle(env: Environment, cwd: string): Promise<object> {
  const assets = join(cwd, 'build')
  // Fails if the folder exists. The copy starts without build, so this works once per copy.
  mkdirSync(assets)
  const reader = resolve('node_modules/expo-constants/scripts/getAppConfig.js')
  const { ok, output } = await run(process.execPath, [reader, join(cwd, 'android'), assets], {
    cwd,
    env: { ...process.env, ...env },
  })
  if (!ok) throw new Error(output)
  return JSON.parse(readFileSync(join(assets, 'app.config'), 'utf8')).extra
}

/**
 * Generates it in a copy, so that nobody's own project changes: first without any setting, then again as for a release
 * whose settings stand in .env.local.
 */
export async function checkAndroidProject(): Promise<CheckResult> {
  const copy = mkdtempSync(join(tmpdir(), 'quorvelle-android-'))
  // Overrides what the shell has set: Node passes no undefined variable on to a child process. The
  // first run thus gets no setting but APP_ENV, and the second has them from .env.local.
  const ownSettings = Object.fromEntries(Object.keys(settings).map(name => [name, undefined]))
  const releaseEnvironment = { ...ownSettings, EXPO_NO_DOTENV: '0' }
  try {
    cpSync('.', copy, { recursive: true, filter: source => !LEFT_BEHIND.test(relative('.', source)) })
    // Lets the copy use the installed packages without copying them. The target is absolute, since
    // a relative one would be looked up from the copy.
    symlinkSync(resolve('node_modules'), join(copy, 'node_modules'), 'junction')

    const plain = await writeAndroidProject({ ...ownSettings, APP_ENV: 'prod' }, copy)
    if (!plain.ok) return { passed: 0, failed: 1, output: plain.output }
    const problems = findProblems(copy, WITHOUT_SETTINGS)

    const lines = Object.entries(RELEASE_SETTINGS).map(([name, value]) => `${name}="${value}"`)
    writeFileSync(join(copy, '.env.local'), lines.join('\n'))
    writeFileSync(join(copy, 'google-services.json'), '{}')
    const release = await writeAndroidProject(releaseEnvironment, copy)
    if (!release.ok) return { passed: 0, failed: 1, output: release.output }
    problems.push(...findProblems(copy, AS_RELEASE))

    const arrived = new Map(Object.entries(await readSettingsAsGradle(releaseEnvironment, copy)))
    // Compares strictly with the string: VERSION_CODE has to arrive as '42', and both the number
    // 42 and a missing setting count as lost.
    const lost = Object.entries(RELEASE_SETTINGS).filter(([name, value]) => arrived.get(name) !== value)
    problems.push(...lost.map(([name]) => `A release loses the setting ${name}`))

    const isFine = problems.length === 0
    return { passed: +isFine, failed: +!isFine, output: problems.join('\n') }
  } finally {
    // Runs after early returns and errors too. Removing the copy takes away the link to
    // node_modules, not what it points to.
    rmSync(copy, { recursive: true })
  }
}

const findProblems = (project: string, expectations: Expectation[]) =>
  expectations.flatMap(({ file, has = [], lacks = [] }) => {
    const content = read(join(project, file))
    return [
      ...has.filter(text => !content.includes(text)).map(text => `${file} lacks ${text}`),
      ...lacks
        .filter(text => content.includes(text))
        .map(text => `${file} has ${text}, which nothing asked for`),
    ]
  })

function read(file: string) {
  try {
    return readFileSync(file, 'utf8')
  } catch {
    // A file that can't be read counts as empty: each text in has becomes a problem line, while
    // lacks is met.
    return ''
  }
}
