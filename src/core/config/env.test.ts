/*
 * Checks which environment a build ends up in, how demo mode overrides it, and which addresses are
 * joined or accepted. The config reads the build's named environment once, on import, so `load`
 * first sets up settings, launch arguments and process variables, then requires a fresh copy for
 * that case. The demo state belongs to the same copy, so a test can change it and ask `env` again.
 */
import type * as Config from '.'

interface Build {
  extra?: Record<string, string>
  processEnv?: string
  launchArguments?: Record<string, string>
  isDevelopment?: boolean
  /**
   * Even an empty object turns demo mode on, as `load` only asks whether one was given.
   */
  demo?: Record<string, string>
}

const settings = {
  DEMO_API_ENDPOINT: 'https://api.demo.test',
  PROD_API_ENDPOINT: 'https://api.prod.test',
  DEV_SERVER: 'http://10.0.2.2:4100',
}

/** The config as a build of this kind would load it. */
function load({ extra = {}, processEnv, launchArguments = {}, isDevelopment = false, demo }: Build) {
  // The named environment and the parsed launch arguments are kept in module variables, so a copy
  // from an earlier case would answer for this one.
  jest.resetModules()
  jest.doMock('expo-constants', () => ({
    __esModule: true,
    default: { expoConfig: { extra: { ...settings, ...extra } } },
  }))
  jest.doMock('@/platform/launchArguments', () => ({ readLaunchArguments: () => launchArguments }))
  // In a plain object a missing name stays undefined; assigned to Node's own `process.env`, it
  // would become the text "undefined" and be refused.
  jest.replaceProperty(process, 'env', { ...process.env, APP_ENV: processEnv })
  Object.assign(globalThis, { __DEV__: isDevelopment })
  const config = jest.requireActual<typeof Config>('.')
  if (demo) Object.assign(config.demoState, { enabled: true, demoParams: demo })
  return config
}

afterEach(() => {
  jest.restoreAllMocks()
  Object.assign(globalThis, { __DEV__: true })
})

// Demo mode beats a named environment, a name in the settings beats one in the process, and either
// beats the launch arguments; `__DEV__` decides last. "yes" is no JSON and stays a truthy text,
// while "false" parses to a real false. The last column is the `environment` field, so the entry
// under `prod` reads "production".
test.each<[string, Build, string]>([
  ['a release', {}, 'production'],
  ['a development build', { isDevelopment: true }, 'development'],
  ['a test runner’s launch', { launchArguments: { e2e: 'true' } }, 'e2e'],
  ['a launch argument that is no JSON', { launchArguments: { e2e: 'yes' } }, 'e2e'],
  [
    'a launch argument that says no',
    { launchArguments: { e2e: 'false' }, isDevelopment: true },
    'development',
  ],
  ['a build that names its environment', { extra: { APP_ENV: 'preview' }, processEnv: 'demo' }, 'preview'],
  ['a name from the process', { processEnv: 'storybook', launchArguments: { e2e: 'true' } }, 'storybook'],
  ['demo mode', { extra: { APP_ENV: 'prod' }, demo: {} }, 'demo'],
])('%s', (_, build, expected) => {
  expect(load(build).env().environment).toBe(expected)
})

test('demo mode lays its link’s parameters over the demo environment, from one call to the next', () => {
  const { env, demoState } = load({})
  expect(env()).toMatchObject({ debug: false, apiEndpoint: 'https://api.prod.test' })
  Object.assign(demoState, {
    enabled: true,
    demoParams: { apiEndpoint: 'https://other.test/', plan: 'enterprise' },
  })
  expect(env()).toMatchObject({
    debug: true,
    sentryEnabled: true,
    apiEndpoint: 'https://other.test/',
    plan: 'enterprise',
  })
  Object.assign(demoState, { demoParams: {} })
  expect(env().apiEndpoint).toBe('https://api.demo.test')
})

test('the catalogue’s environment is preview’s with the catalogue on', () => {
  const preview = load({ extra: { APP_ENV: 'preview' } }).env()
  const storybook = load({ extra: { APP_ENV: 'storybook' } }).env()
  expect(storybook).toEqual({ ...preview, environment: 'storybook', catalogueEnabled: true })
})

// "production" is what the `prod` entry calls itself, not its key, and only keys are accepted. The
// error is thrown on import, hence `load` runs inside the function.
test('an unknown name of an environment is refused at once', () => {
  expect(() => load({ extra: { APP_ENV: 'production' } })).toThrow('APP_ENV is "production"')
})

test.each([
  ['https://api.test', '/graphql', 'https://api.test/graphql'],
  ['https://api.test/', '/livez', 'https://api.test/livez'],
  ['http://localhost:4100/platform', 'sessions', 'http://localhost:4100/platform/sessions'],
])('%s and %s make one address', (base, path, expected) => {
  expect(load({}).joinUrl(base, path)).toBe(expected)
})

describe('a demo may lead to', () => {
  const links: [address: string, inRelease: boolean, inDevelopment: boolean][] = [
    ['https://api.demo.test/v2', true, true],
    ['https://two.demo.test', true, true],
    ['http://api.demo.test', false, false],
    ['https://api.demo.test.elsewhere.test', false, false],
    ['https://api.demo.test@elsewhere.test', false, false],
    ['https://api.demo.test:8443', false, false],
    ['http://localhost:4201/platform', false, true],
    ['https://', false, false],
    ['demo', false, false],
  ]

  test.each(links)('%s in a release: %s, in a development build: %s', (address, ...expected) => {
    const extra = { DEMO_HOSTS: 'one.demo.test, Two.demo.test' }
    const isTaken = (build: Build) => load({ extra, ...build }).isDemoURL(address)
    expect([isTaken({}), isTaken({ isDevelopment: true })]).toEqual(expected)
    // Demo mode being on already must not alter what a development build accepts.
    expect(isTaken({ isDevelopment: true, demo: {} })).toBe(expected[1])
  })
})
