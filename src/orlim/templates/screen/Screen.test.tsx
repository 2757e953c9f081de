/*
 * Renders `ScreenProvider` and `Screen` together and tests what somebody sees and presses: the
 * search, both ways back, the action menu, the buttons at the bottom and the footer's room. The
 * back and menu tests share a stack of two screens, "List" with the `Opener` and "Detail" with the
 * settings under test. The footer test feeds in window measures by hand, since there is no real
 * layout here.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useNavigation, type NavigationProp, type ParamListBase } from 'expo-router/react-navigation'
import { useRef } from 'react'
import { type NativeMethods, Text } from 'react-native'
import { SafeAreaFrameContext, SafeAreaInsetsContext } from 'react-native-safe-area-context'

import { Button } from '@/orlim/atoms/Button'
import { NEXT_SCREEN_NAME, Providers } from '@/orlim/catalogue/Providers'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'
import { hardwareBack } from '@/platform/hardwareBack/testing'

import { Screen } from './Screen'
import { ScreenProvider } from './ScreenProvider'
import type { ScreenSettings } from './types'

/**
 * Has to be awaited, as the next step relies on what the press has redrawn.
 */
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))

// Only the frame's own part in the device's back button; the navigation's container listens elsewhere.
jest.mock('@/platform/hardwareBack', () => jest.requireActual('@/platform/hardwareBack/testing'))
/**
 * Resolves to whether somebody took the press: false leaves it to the system.
 */
const pressDeviceBack = () => act(async () => hardwareBack.press())

/**
 * The sheet belongs to the first screen, so it can still be open when the second one comes over
 * it.
 */
function Opener() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const sheet = useRef<BottomSheetHandle>(null)
  return (
    <>
      <Button title="Open" onPress={() => navigation.navigate(NEXT_SCREEN_NAME)} />
      <Button title="Tell" onPress={() => sheet.current?.open()} />
      <BottomSheetComponent ref={sheet}>
        <Text>News</Text>
      </BottomSheetComponent>
    </>
  )
}

/**
 * `detail` is spread after the title and can replace it.
 */
const showStack = (detail: ScreenSettings) =>
  render(
    <Providers
      firstLevel
      next={
        <ScreenProvider title="Detail" {...detail}>
          <Screen />
        </ScreenProvider>
      }
    >
      <ScreenProvider title="List">
        <Screen>
          <Opener />
        </Screen>
      </ScreenProvider>
    </Providers>,
  )

// `Row` reports each of its renders through `drawRow`, which makes a needless redraw of the
// content countable.
test('typing a search redraws the header and not the list below', async () => {
  const drawRow = jest.fn()
  const Row = () => {
    drawRow()
    return null
  }
  const handleSearch = jest.fn()
  await render(
    <Providers firstLevel>
      <ScreenProvider searchEnabled onSearchChange={handleSearch}>
        <Screen>
          <Row />
        </Screen>
      </ScreenProvider>
    </Providers>,
  )
  await press('Search')
  // Forgets the first drawing and the one the opened search may have caused: what counts is the
  // typing.
  drawRow.mockClear()
  await fireEvent.changeText(screen.getByLabelText('Search'), 'ana')
  expect(screen.getByLabelText('Search')).toHaveProp('value', 'ana')
  expect(drawRow).not.toHaveBeenCalled()

  // Cancelling empties the search, and the screen hears of it as a change to an empty text.
  await press('Cancel')
  expect(handleSearch.mock.calls).toEqual([['ana'], ['']])
})

test('back: the button may do something else, the device goes back, but never under a sheet', async () => {
  const handleBack = jest.fn()
  await showStack({ onPressBackSideAction: handleBack })
  expect(await pressDeviceBack()).toBe(false) // the first screen of a tab leaves it to the system

  await press('Open')
  // The header's button runs the given action instead of going back, so "Detail" is still there
  // for the device's button below.
  await press('Back')
  expect(handleBack).toHaveBeenCalledTimes(1)

  expect(await pressDeviceBack()).toBe(true)
  expect(screen.queryByText('Detail')).toBeNull()

  await press('Tell')
  await screen.findByText('News')
  // The open sheet hides "Open" from accessibility queries, hence `includeHiddenElements`.
  await fireEvent.press(screen.getByRole('button', { name: 'Open', includeHiddenElements: true })) // as a link does
  // The first press closes the sheet and leaves "Detail" where it is.
  expect(await pressDeviceBack()).toBe(true)
  expect(screen.queryByText('News')).toBeNull()
  expect(screen.getByText('Detail')).toBeOnTheScreen()
})

test('several actions are a menu, and a choice runs once', async () => {
  const [edit, remove] = [jest.fn(), jest.fn()]
  await showStack({
    actions: [
      { value: 'edit', label: 'Edit', onPress: edit },
      { value: 'remove', label: 'Remove', onPress: remove },
    ],
  })
  await press('Open')
  await press('More')
  await press('Remove')
  expect(remove).toHaveBeenCalledTimes(1)
  expect(edit).not.toHaveBeenCalled()
})

const isBlank = { icon: 'wallet', title: 'Nothing here', description: 'Yet', isBlank: true } as const

// Each row gives a name, settings for the provider, props for the `Screen` and the buttons
// expected. A blank screen takes the main button into its middle and drops the second one, so
// "Scan" is missing there.
test.each<[string, ScreenSettings, { loading?: boolean }, string[]]>([
  ['both buttons', {}, {}, ['Add', 'Scan']],
  ['the quiet one alone', { showCTA: false }, {}, ['Scan']],
  ['none without an action', { onPressCTA: undefined, secondaryOnPressCTA: undefined }, {}, []],
  ['none while loading', {}, { loading: true }, []],
  ['the main one inside a blank screen', { blankSlate: isBlank }, {}, ['Add']],
  ['none in a blank screen that hides it', { blankSlate: isBlank, showCTA: false }, {}, []],
])('at the bottom: %s', async (_name, settings, screenProps, expected) => {
  await render(
    <Providers firstLevel>
      <ScreenProvider
        ctaTitle="Add"
        onPressCTA={() => {}}
        secondaryCtaTitle="Scan"
        secondaryOnPressCTA={() => {}}
        {...settings}
      >
        <Screen {...screenProps} />
      </ScreenProvider>
    </Providers>,
  )
  // Filters a fixed list, so the order of the result says nothing about the order on the screen.
  const shown = ['Add', 'Scan'].filter(name => screen.queryByRole('button', { name }))
  expect(shown).toEqual(expected)
})

/** What the mock of React Native gives all views. */
const nativeMethods: { default: NativeMethods } = jest.requireActual(
  '@react-native/jest-preset/jest/MockNativeMethods',
)

// The columns are the frame's top, its height and the footer's expected padding, in a window of
// 800 with a bottom inset of 48. 70 + 730 reaches 800, so the inset is kept; 0 + 740 ends above
// the edge, so it falls to 0.
test.each([
  ['the whole window', 0, 800, 48],
  ['all below the banner of the demo', 70, 730, 48],
  ['all above a tab bar', 0, 740, 0],
])('%s: the footer stays clear of what the phone draws there', async (_name, top, height, room) => {
  // The arguments are left, top, width and height; `Screen` adds up the second and the fourth.
  jest.spyOn(nativeMethods.default, 'measureInWindow').mockImplementation(done => done(0, top, 400, height))
  await render(
    <SafeAreaFrameContext value={{ x: 0, y: 0, width: 400, height: 800 }}>
      <SafeAreaInsetsContext value={{ top: 24, right: 0, bottom: 48, left: 0 }}>
        <Providers>
          <ScreenProvider>
            <Screen footer={<Text>Footer</Text>} />
          </ScreenProvider>
        </Providers>
      </SafeAreaInsetsContext>
    </SafeAreaFrameContext>,
  )
  // The text's parent is the view that carries the padding, and one further up is the frame whose
  // layout event starts the measuring.
  const footer = screen.getByText('Footer').parent!
  await fireEvent(footer.parent!, 'layout', { nativeEvent: { layout: { height } } })
  expect(footer).toHaveStyle({ paddingBottom: room })
})
