/*
 * Checks the way from selecting a company to showing its page, and from there to closing or
 * failing. The web view is replaced by one that draws nothing and keeps its props, so the tests
 * themselves report loads and failures. Focus and open sheets are plain variables that the mocks
 * read when asked, and back presses are made by calling the registered listeners.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'

import type { WebViewProps } from '@/platform/webView/types'
import { hardwareBack } from '@/platform/hardwareBack/testing'
import { companyStore } from '@/data/stores/people'

import { WebAppView } from './WebAppView'

const ORIGIN = 'https://app.quorvelle.test/web'
jest.mock('@/core/config/env', () => ({
  env: () => ({ frontendEndpoint: 'https://app.quorvelle.test/web' }),
}))
jest.mock('@/data/context', () => ({ useCurrentCompanyId: () => 7, getCurrentCompanyId: () => 7 }))
// The rest of the module stays real, so the answer to the selection is still judged by the real
// isEndedSession.
jest.mock('@/data/http', () => ({
  ...jest.requireActual('@/data/http'),
  shareSessionWithPages: async () => {},
}))
const mockSave = jest.fn()
jest.mock('@/core/storage', () => ({ saveCurrentCompany: (id: number) => mockSave(id) }))
const mockToast = jest.fn()
jest.mock('@/orlim/organisms/ToastProvider', () => ({ useToast: () => mockToast }))
let mockIsFocused = true
jest.mock('expo-router/react-navigation', () => ({ useIsFocused: () => mockIsFocused }))
let mockIsUnderSheet = false
jest.mock('@/orlim/organisms/sheets/SheetHost', () => ({
  useSheetStack: () => ({ isAnyOpen: () => mockIsUnderSheet }),
}))

jest.mock('@/platform/hardwareBack', () => jest.requireActual('@/platform/hardwareBack/testing'))
let mockPage: WebViewProps | undefined
jest.mock('@/platform/webView', () => ({
  WebView: (props: WebViewProps) => {
    mockPage = props
    return null
  },
}))

/**
 * Stands for the web view's report that a page has loaded. Awaiting act lets the state that
 * follows settle before the next check.
 */
const finishLoading = (path: string) => act(async () => mockPage?.onLoad?.(ORIGIN + path))

beforeEach(() => {
  mockPage = undefined
  mockIsFocused = true
  jest.clearAllMocks()
})

test('the company is selected first, and after a failure again on request', async () => {
  companyStore().reset([{ id: 7, name: 'Bakery', current: false }])
  const select = jest.spyOn(companyStore().current, 'rpc').mockRejectedValueOnce(new Error('refused'))
  await render(<WebAppView title="Goals" path="/goals" />)
  const retry = await screen.findByRole('button', { name: 'Try again' })
  expect(mockToast).toHaveBeenCalledWith('An error has occurred', 'error')
  // A refused selection stops before the company is saved and before any page is drawn.
  expect([mockPage, mockSave.mock.calls]).toEqual([undefined, []])

  select.mockResolvedValueOnce({})
  await fireEvent.press(retry)
  expect(select.mock.calls).toEqual([['select_current'], ['select_current']])
  expect(mockSave).toHaveBeenCalledWith(7)
  expect(mockPage).toMatchObject({ uri: `${ORIGIN}/goals` })
})

test('exactly the closing path ends the page, wherever the web front end lies', async () => {
  companyStore().reset([{ id: 7, name: 'Bakery', current: true }])
  const select = jest.spyOn(companyStore().current, 'rpc')
  const close = jest.fn()
  await render(<WebAppView title="Form" path="/form" closePath="/done" onClosePathReached={close} />)
  // A trailing slash, a longer path and another case all count as different paths.
  for (const path of ['/form', '/done/', '/done/next', '/Done']) await finishLoading(path)
  expect(close).not.toHaveBeenCalled()
  // The query and the front end's own /web prefix are left out of the comparison: /web/done?x=1 is
  // read as /done.
  await finishLoading('/done?x=1')
  expect(close).toHaveBeenCalledTimes(1)
  expect(select).not.toHaveBeenCalled()
})

test('the back button is the page’s while that is shown, and only in front', async () => {
  const { rerender } = await render(<WebAppView title="Goals" path="/goals" />)
  // The listener is there before the first load but answers false, which leaves the press to the
  // app.
  expect(hardwareBack.listeners.map(press => press())).toEqual([false])
  mockIsUnderSheet = true
  await finishLoading('/goals')
  expect(hardwareBack.listeners.map(press => press())).toEqual([false])
  mockIsUnderSheet = false
  expect(hardwareBack.listeners.map(press => press())).toEqual([true])
  mockIsFocused = false
  // Changing a variable draws nothing anew, and an observer skips equal props; the other path
  // makes it draw and read the focus again.
  await rerender(<WebAppView title="Goals" path="/goals?other" />)
  expect(hardwareBack.listeners).toEqual([])
  mockIsFocused = true
  await rerender(<WebAppView title="Goals" path="/goals" />)
  // The screen is in front again, so it is the failure, which takes the page away, that removes
  // the listener.
  await act(async () => mockPage?.onFail?.())
  expect(hardwareBack.listeners).toEqual([])
  await screen.findByRole('button', { name: 'Try again' })
})
