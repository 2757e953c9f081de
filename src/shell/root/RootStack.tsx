import { Stack, useNavigationContainerRef } from 'expo-router'
import { observer } from 'mobx-react-lite'
import { memo, useEffect } from 'react'

import { pagesStore } from '@/core/navigation'
import { useLoggedIn } from '@/session'

import { sheetPageOptions } from '../sheets/AppLayout'
import { navigatorStore } from './navigatorStore'

const Pages = memo(({ areOpen }: { areOpen: boolean }) => (
  <Stack screenOptions={{ headerShown: false }}>
    <Stack.Protected guard={areOpen}>
      <Stack.Screen name="(signedIn)" />
      <Stack.Screen name="bottom-sheets" options={sheetPageOptions} />
    </Stack.Protected>
  </Stack>
))

/**
 * The pages that have an address. All but the index page need somebody who is signed in, and the records that the
 * start-up brings: until then, and from the sign-out on, their addresses lead to "/".
 */
export const RootStack = observer(function RootStack() {
  const { isLoggedIn } = useLoggedIn()
  const { isSignedInReady } = navigatorStore()
  const container = useNavigationContainerRef()
  useEffect(() => pagesStore().setContainer(container), [container])
  return <Pages areOpen={isLoggedIn && isSignedInReady} />
})
