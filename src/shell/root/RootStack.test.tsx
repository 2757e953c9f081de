/*
 * Checks that pages with an address open only while somebody is signed in and the signed-in start
 * has ended. It mounts RootStack in a small route tree at the page's address, then meets the two
 * conditions one after the other and pushes the address again each time. Last it signs out, and
 * expects the page to be gone while the tabs below were never built anew.
 */
import { act, render, screen } from '@testing-library/react-native'
import { ExpoRoot, router, useLocalSearchParams } from 'expo-router'
import { getMockContext } from 'expo-router/testing-library'
import { useEffect, useState } from 'react'
import { Text } from 'react-native'

import { LoggedInProvider, useLoggedIn } from '@/session'
import { ModalProvider } from '@/orlim/organisms/ModalProvider'

import { AppLayout } from '../sheets/AppLayout'
import { navigatorStore } from './navigatorStore'
import { PagesLayout } from './PagesLayout'
import { RootStack } from './RootStack'

let session: ReturnType<typeof useLoggedIn>
let opened = 0

/** As the inner screens do, it would lose what it knows if it were built anew. */
function Tabs() {
  const latest = useLoggedIn()
  // Hands the session out of the tree after each render, so that the test can sign in and out from
  // outside.
  useEffect(() => void (session = latest))
  const [visit] = useState(() => ++opened)
  return <Text>Tabs, visit {visit}</Text>
}

/** Like a page that reads the person's records: it must be gone before they are. */
function Contract() {
  // Throws if the page is drawn once more between the sign-out and its removal.
  if (!useLoggedIn().isLoggedIn) throw new Error('There is no current employee')
  return <Text>Contract</Text>
}

const Leaves = () => <Text>Leaves of {useLocalSearchParams<{ date: string }>().date}</Text>

const routes = getMockContext({
  _layout: {
    default: () => (
      <LoggedInProvider>
        <ModalProvider>
          <RootStack />
        </ModalProvider>
      </LoggedInProvider>
    ),
    unstable_settings: { initialRouteName: 'index' },
  },
  index: Tabs,
  '(signedIn)/_layout': PagesLayout,
  '(signedIn)/contracts/index': Contract,
  'bottom-sheets/_layout': AppLayout,
  'bottom-sheets/leaves': Leaves,
})

/**
 * Hidden elements count as open, since the tabs stay mounted while a page covers them.
 */
const isOpen = (text: string) => screen.queryByText(text, { includeHiddenElements: true }) !== null

test.each([
  ['/contracts', 'Contract'],
  ['/bottom-sheets/leaves?date=2026-12-24', 'Leaves of 2026-12-24'],
] as const)('%s is there for who is signed in and started, and for nobody else', async (address, page) => {
  // The count outlives a test case: without the reset, the second one would not begin at visit 1.
  opened = 0
  await render(<ExpoRoot context={routes} location={new URL(address, 'https://app.test')} />)
  const open = () => act(() => router.push(address))
  expect(isOpen(page)).toBe(false)

  await act(() => session.setIsLoggedIn(true))
  await open()
  expect(isOpen(page)).toBe(false)

  await act(() => navigatorStore().setSignedInReady(true))
  await open()
  expect(isOpen(page)).toBe(true)
  expect(isOpen('Tabs, visit 1')).toBe(true)

  // The store still says ready here, so the sign-out alone has to close the page.
  await act(() => session.setIsLoggedIn(false))
  expect(isOpen(page)).toBe(false)
  expect(screen.getByText('Tabs, visit 1')).toBeVisible()
  await act(() => navigatorStore().setSignedInReady(false))
})
