/*
 * Checks which mistakes a phone reports and which harmless things it lets pass. Each case becomes
 * a small script that is started in place of the app, and what `onFailure` collects is compared
 * with the one message expected, or with none. The cases share the native functions and one script
 * file, which each overwrites, but each phone gets a memory of its own.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { createMemory } from './memory'
import { readNativeFunctions, type NativeFunctions } from './nativeFunctions'
import { startPhone } from './startPhone'

const folder = mkdtempSync(join(tmpdir(), 'quorvelle-phone-'))
afterAll(() => rmSync(folder, { recursive: true }))

/**
 * Read once for all cases, as it runs a tool and searches the sources of the libraries.
 */
let functions: NativeFunctions
beforeAll(async () => {
  functions = await readNativeFunctions()
})

/**
 * Gives the source of a script that draws one view. `props` is pasted in as code, so `0 / 0`
 * becomes NaN only in the phone's engine; an empty `text` leaves the view without a child.
 */
const draw = (name: string, props: string, text = '') => `
  const ui = nativeFabricUIManager
  const view = ui.createNode(2, '${name}', 1, ${props})
  if ('${text}') ui.appendChild(view, ui.createNode(4, 'RCTRawText', 1, { text: '${text}' }))
  const all = ui.createChildSet()
  ui.appendChildToSet(all, view)
  ui.completeRoot(1, all)`

/** Two pages in a stack, and then what is left of them. */
const drawPages = (left: string) => `
  const ui = nativeFabricUIManager
  ui.registerEventHandler(() => {})
  const stack = ui.createNode(2, 'RNSScreenStack', 1, {})
  const [first, second] = [4, 6].map(tag => ui.createNode(tag, 'RNSScreen', 1, {}))
  for (const pages of [[first, second], ${left}]) {
    const all = ui.createChildSet()
    ui.appendChildToSet(all, pages.reduce(ui.appendChild, ui.cloneNodeWithNewChildren(stack)))
    ui.completeRoot(1, all)
  }`

// Name, code and the failure to expect, where undefined means none. For the stack, `[second]`
// drops the first page and must pass, while `[second, first]` swaps the two and must be reported.
test.each([
  ['a known native function', 'expo.modules.QuorvelleDevice.readLaunchArguments()', undefined],
  ['looking for one that may not be there', 'expo.modules.QuorvelleDevice.readBattery?.()', undefined],
  [
    'an unknown one, called in vain',
    'try { expo.modules.QuorvelleDevice.readBattery() } catch {}',
    /readBattery/,
  ],
  ['the same of React Native', 'try { __turboModuleProxy("Vibration").hum() } catch {}', /Vibration\.hum/],
  ['a text in its place', draw('RCTText', '{ width: 3 }', 'Hello'), undefined],
  ['a text outside of <Text>', draw('RCTView', '{}', 'Hello'), /outside of <Text>.*Hello/],
  ['a unit of the web', draw('RCTView', '{ width: "3rem" }'), /width: 3rem/],
  ['a size that is no number', draw('RCTView', '{ width: 0 / 0 }'), /width: NaN/],
  ['a page that closes', drawPages('[second]'), undefined],
  ['a page that moves', drawPages('[second, first]'), /moved within its stack/],
  ['a press that screen readers find', draw('RCTView', '{ accessible: true, onClick: true }'), undefined],
  [
    "one that they can't press",
    draw('RCTView', '{ accessible: true, onClick: true, focusable: false, accessibilityLabel: "Close" }'),
    /finds "Close" and can't press it/,
  ],
  [
    'the same on a dead button, which says so',
    draw(
      'RCTView',
      '{ accessible: true, onClick: true, focusable: false, accessibilityState: { disabled: true } }',
    ),
    undefined,
  ],
  ['what the engine lacks', '[2, 1].toSorted()', /toSorted is not a function/],
])('%s', async (name, code, expected) => {
  const script = join(folder, 'app.js')
  // The timer holds the code back until `startPhone` has returned, with the phone opened.
  writeFileSync(script, `setTimeout(() => {\n${code}\n})`)
  const failures: string[] = []
  const onFailure = (text: string) => failures.push(text)
  const phone = startPhone({ script, config: {}, functions, memory: createMemory(), onFailure })
  await phone.wait(0) // for the script,
  await phone.wait(0) // and for the look at what it has drawn: timers of one length end in their order
  phone.close()
  // The whole list is compared, so a second failure beside the expected one breaks the case too.
  expect(failures).toEqual(expected ? [expect.stringMatching(expected)] : [])
})
