/*
 * Maps command names to functions and runs the one that a path such as `e2e_commands/logout` names
 * in its second segment. openLink starts it when the e2e flag is on and doesn't wait for the
 * promise.
 */
import { deviceConsole } from '@/core/logging'
import { performLogout } from '@/session'
import { saveBiometricAnnouncement, setNotificationsDialogs } from '@/core/storage'
import { demoStore } from '@/session/demo'

const disableNotificationsDialogs = () => {
  const now = Date.now()
  return setNotificationsDialogs({ home: now, expenses: now, clockIn: now, inbox: now, timeOff: now })
}
const disableBiometricAnnouncement = () => saveBiometricAnnouncement(true)

const commands = new Map<string, () => Promise<unknown>>([
  [
    'disableAnnouncements',
    () => Promise.all([disableBiometricAnnouncement(), disableNotificationsDialogs()]),
  ],
  ['disableBiometricAnnouncement', disableBiometricAnnouncement],
  ['disableNotificationsDialogs', disableNotificationsDialogs],
  ['logout', () => performLogout()],
  ['scanDemoCode', async () => demoStore().enableScanner()], // its row is for our own company alone
])

/** Runs what a test runner asks for by a link. Only test builds do. */
export async function e2eCommand(path: string): Promise<void> {
  // From `e2e_commands/logout?a=1` the first split takes `logout?a=1` and the second `logout`. A
  // path without a second segment gives an empty name, which isn't in the map and so throws below.
  const command = path.split('/')[1]?.split('?')[0] ?? ''
  const parameters = Object.fromEntries(new URLSearchParams(path.split('?')[1]))
  deviceConsole.log('===========> Running command', command, parameters)
  const run = commands.get(command)
  if (!run) throw new Error(`Command ${command} not found in deeplink`)
  await run()
}
