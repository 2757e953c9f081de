import { preparePhone } from '../phone/preparePhone'

/**
 * How much the app draws and loads on an Android phone whose owner is signed in: from the tap on its icon, and on the way
 * back from another tab. Unlike times, these stay the same on a busy machine.
 */
export async function countWork() {
  const failures: string[] = []
  const start = await preparePhone(text => failures.push(text))
  const before = start()
  await before.type('Email address', 'phone@quorvelle.test')
  await before.type('Password', 'quorvelle')
  await before.press('Log in')
  await before.seeButton('Clock in')
  await before.rest()
  before.close()

  const phone = start()
  await phone.seeButton('Clock in')
  const untilClockIn = phone.countWork()
  await phone.rest()
  const untilSettled = phone.countWork()
  await phone.openTab('Expenses')
  await phone.rest()
  const away = phone.countWork()
  await phone.openTab('Home')
  await phone.rest()
  const back = phone.countWork()
  phone.close()
  if (failures.length) throw new Error(failures.join('\n'))
  return {
    untilClockIn: untilClockIn.renders,
    untilSettled: untilSettled.renders,
    ofOneCard: untilSettled.mostOf('WidgetCard'),
    onReturn: back.renders - away.renders,
    modules: untilClockIn.modules,
  }
}
