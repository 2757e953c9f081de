import { Stack } from 'expo-router'
import { observer } from 'mobx-react-lite'

import { useLoggedIn } from '@/session'

import { sheetPageOptions } from '../sheets/AppLayout'
import { navigatorStore } from './navigatorStore'

/**
 * The pages that have an address. All but the index page need somebody who is signed in, and the records that the
 * start-up brings: until then, and from the sign-out on, their addresses lead to "/".
 */
export const RootStack = observer(function RootStack() {
  const { isLoggedIn } = useLoggedIn()
  const { isSignedInReady } = navigatorStore()
  return (
    <Stack screenOptions={{ headerShown: false }}>
      <Stack.Protected guard={isLoggedIn && isSignedInReady}>
        <Stack.Screen name="(signedIn)" />
        <Stack.Screen name="bottom-sheets" options={sheetPageOptions} />
      </Stack.Protected>
    </Stack>
  )
})
