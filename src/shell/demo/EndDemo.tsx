import { useEffect } from 'react'

import { ROUTES } from '@/core/navigation'
import { promptFinishDemo } from '@/session/demo'

import type { DemoScreenProps } from './demoScreens'

/** Draws nothing: it asks over the app, which is there again for those who stay in the demo. */
export function EndDemo({ navigation }: DemoScreenProps<'DemoEnd'>) {
  useEffect(() => {
    navigation.popTo(ROUTES.authLoadingScreen)
    promptFinishDemo({ source: 'link' })
  }, [navigation])
  return null
}
