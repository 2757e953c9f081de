import type { ExpoConfig } from 'expo/config'

/** Everything that differs between builds comes from the environment; nothing secret stands in the project. */
const config: ExpoConfig = {
  name: 'Quorvelle',
  slug: 'quorvelle',
  scheme: 'quorvelle',
  version: '0.1.0',
  orientation: 'default',
  userInterfaceStyle: 'light',
  platforms: ['android', 'web'],
  android: { package: 'com.quorvelle.mobile' },
  web: { bundler: 'metro', output: 'single' },
  plugins: [['expo-router', { root: './routes' }]],
  experiments: { typedRoutes: false, reactCompiler: false },
  extra: { APP_ENV: process.env.APP_ENV },
}

export default config
