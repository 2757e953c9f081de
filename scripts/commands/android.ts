/** Builds the app for a connected phone or emulator, installs it and reloads it on every change. */
import { existsSync } from 'node:fs'
import { homedir } from 'node:os'
import { join } from 'node:path'
import { writeAndroidProject } from '~/scripts/lib/androidProject'
import { Advice, command } from '~/scripts/lib/command'
import { runTool } from '~/scripts/lib/run'

const usualPlaces = [join(homedir(), 'Android/Sdk'), join(homedir(), 'Library/Android/sdk')]
const sdk = process.env.ANDROID_HOME ?? usualPlaces.find(path => existsSync(path))

command(async () => {
  if (!sdk || !existsSync(sdk))
    throw new Advice('The Android SDK is needed: install it and set ANDROID_HOME to its folder.')
  const settings = {
    ANDROID_HOME: sdk,
    APP_ENV: process.env.APP_ENV ?? 'dev',
    // How Android's emulator reaches the platform that `npm run sandbox` opens on this computer.
    DEV_SERVER: process.env.DEV_SERVER ?? `http://10.0.2.2:${process.env.PORT ?? 4100}`,
  }
  const project = await writeAndroidProject(settings)
  if (!project.ok) throw new Advice(project.output)
  const { ok } = await runTool('expo', ['run:android', ...process.argv.slice(2)], {
    env: { ...process.env, ...settings },
    stdio: 'inherit',
  })
  process.exit(ok ? 0 : 1)
})
