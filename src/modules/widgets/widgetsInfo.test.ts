/*
 * Checks that simultaneous writes to the widgets info neither lose nor repeat an entry, and that a
 * reset takes its turn among them.
 */
import { addWidgetToInfoKey, getWidgetsInfo, resetWidgetsInfo } from './widgetsInfo'

test('widgets that all write at once are all remembered, each once and the latest last', async () => {
  const names = Array.from({ length: 20 }, (_, index) => `Widget${index}`)
  await Promise.all([
    addWidgetToInfoKey('Widget3', 'viewedWidgets'),
    ...names.map(name => addWidgetToInfoKey(name, 'shownWidgets')),
    addWidgetToInfoKey('Widget0', 'shownWidgets'),
  ])
  // Widget0 was written first and again last, so it moves behind Widget19.
  expect(await getWidgetsInfo()).toEqual({
    viewedWidgets: ['Widget3'],
    shownWidgets: [...names.slice(1), 'Widget0'],
  })

  await Promise.all([resetWidgetsInfo(), addWidgetToInfoKey('Widget1', 'emptyWidgets')])
  expect(await getWidgetsInfo()).toEqual({ emptyWidgets: ['Widget1'] })
})
