/*
 * Checks the sheet through its handle: how often it tells of a closing, when the device's back
 * button closes it, whether contexts reach its content, and which heights its props give. The
 * sheet library is replaced by a component that draws its children at once and never reports by
 * itself that it has come to rest. The tests say so in its place through `mockRest`.
 */
import { act, render, screen } from '@testing-library/react-native'
import { createContext, createRef, type PropsWithChildren, use } from 'react'
import { Text } from 'react-native'

import { hardwareBack } from '@/platform/hardwareBack/testing'

import { BottomSheetComponent, type BottomSheetHandle } from './BottomSheet'
import { ModalProvider } from './ModalProvider'
import { carryIntoSheets } from './sheets/carriedContexts'
import { getSheetHeights } from './sheets/sheetHeights'

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
)

/** Says that the sheet has come to rest. */
let mockRest = () => {}
// Jest lifts this call above the imports and lets the factory use only those outer variables whose
// names begin with `mock`, hence the name of `mockRest`.
jest.mock('@gorhom/bottom-sheet', () => ({
  ...jest.requireActual('@gorhom/bottom-sheet/mock'),
  __esModule: true,
  default({ onChange = () => {}, children }: PropsWithChildren<{ onChange?: () => void }>) {
    // Keeps the callback of the latest drawing, so a test calls the one that is in force.
    mockRest = onChange
    return children
  },
}))

jest.mock('@/platform/hardwareBack', () => jest.requireActual('@/platform/hardwareBack/testing'))
const pressDeviceBack = () => act(async () => hardwareBack.press())

test('a sheet tells of each closing once, also when it was closed before it could show', async () => {
  const sheet = createRef<BottomSheetHandle>()
  const handleClose = jest.fn()
  await render(
    <ModalProvider>
      <BottomSheetComponent ref={sheet} closeCallback={handleClose}>
        <Text>Content</Text>
      </BottomSheetComponent>
    </ModalProvider>,
  )
  // A sheet that was never opened has no closing to tell of.
  await act(async () => sheet.current?.close())
  expect(handleClose).not.toHaveBeenCalled()

  // All three calls come before React draws, so the content never shows. The opening still counts,
  // and the second `close` adds nothing.
  await act(async () => {
    sheet.current?.open()
    sheet.current?.close()
    sheet.current?.close()
  })
  expect(handleClose).toHaveBeenCalledTimes(1)
  expect(screen.queryByText('Content')).toBeNull()

  // Opening again starts a new round, whose closing brings the count to 2.
  await act(async () => sheet.current?.open())
  expect(await screen.findByText('Content')).toBeOnTheScreen()
  await act(async () => sheet.current?.close())
  expect(handleClose).toHaveBeenCalledTimes(2)
  expect(screen.queryByText('Content')).toBeNull()
})

// Columns: the name, whether the library reports that the sheet is up, and the milliseconds after
// which Back works. The first sheet comes to rest after 2000 ms and takes Back 800 ms later; the
// second never reports and takes it 3100 ms after it was opened.
test.each([
  ['slides up late on a busy phone', true, 800],
  ['never tells that it is up', false, 3100],
])(
  'what comes uninvited and %s keeps Back to itself, and goes by it once it has been seen',
  async (_what, isTold, seenAfter) => {
    jest.useFakeTimers()
    const sheet = createRef<BottomSheetHandle>()
    await render(
      <ModalProvider>
        <BottomSheetComponent ref={sheet} isUninvited>
          <Text>News</Text>
        </BottomSheetComponent>
      </ModalProvider>,
    )
    await act(async () => sheet.current?.open())
    await screen.findByText('News')
    await act(async () => jest.advanceTimersByTime(isTold ? 2000 : 0))
    if (isTold) await act(async () => mockRest())
    // `true` says that the press was used up, though the sheet stays. Otherwise it would go on to
    // the screen below.
    expect(await pressDeviceBack()).toBe(true)
    expect(screen.getByText('News')).toBeOnTheScreen()
    await act(async () => jest.advanceTimersByTime(seenAfter))
    expect(await pressDeviceBack()).toBe(true)
    expect(screen.queryByText('News')).toBeNull()
    // With the sheet gone nobody takes the press any more.
    expect(await pressDeviceBack()).toBe(false)
    jest.useRealTimers()
  },
)

test('what holds on the screen holds in its sheet, also when it changes', async () => {
  const CityContext = carryIntoSheets(createContext(''))
  const City = () => <Text>{use(CityContext)}</Text>
  const sheet = createRef<BottomSheetHandle>()
  const screenIn = (city: string) => (
    <ModalProvider>
      <CityContext value={city}>
        <BottomSheetComponent ref={sheet}>
          <City />
        </BottomSheetComponent>
      </CityContext>
    </ModalProvider>
  )
  const { rerender } = await render(screenIn('Cadiz'))
  await act(async () => sheet.current?.open())
  expect(await screen.findByText('Cadiz')).toBeOnTheScreen()
  // Only the provider's value changes here; the sheet stays open and is not opened anew.
  await rerender(screenIn('Berlin'))
  expect(screen.getByText('Berlin')).toBeOnTheScreen()
})

// All rows reckon with a greatest height of 800. Where the third column is undefined, sizing by
// content is off. With `fitContent` and `high` the sheet has a fixed height of 800 and one by
// content of at most 800 - 1 = 799, so the two stay apart.
test.each([
  [{}, ['40%', '90%'], undefined],
  [{ high: true }, [800], undefined],
  [{ fitContent: true, cantExpand: true }, [], 800],
  [{ fitContent: true, fixed: true, high: true }, [], 800],
  // A content too tall for the screen must not fall together with the maximum: the sheet opens by position.
  [{ fitContent: true, high: true }, [800], 799],
  [{ fixed: true }, ['40%', '90%'], undefined],
])('the heights of a sheet with %j', (props, snapPoints, maxDynamicContentSize) => {
  expect(getSheetHeights(props, 800)).toEqual({
    snapPoints,
    enableDynamicSizing: maxDynamicContentSize !== undefined,
    ...(maxDynamicContentSize !== undefined && { maxDynamicContentSize }),
  })
})
