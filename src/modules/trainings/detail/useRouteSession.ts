import { useIsFocused } from 'expo-router/react-navigation'
import { useEffect, useRef } from 'react'

import { ROUTES, useScreenParams } from '@/core/navigation'

import type { Session } from '../records/sessions'
import { trainingStore } from '../records/trainingStore'

/** Opens the session that somebody came for. Once: afterwards they choose themselves. */
export function useRouteSession(getSessionById: (id: number) => Session | undefined): void {
  const params = useScreenParams(ROUTES.trainingDetail)
  const isFocused = useIsFocused() // or a late answer would take away what lies open in another tab
  const followed = useRef<typeof params>(undefined)
  const session = getSessionById(Number(params.sessionId))

  useEffect(() => {
    if (!session || !isFocused || followed.current === params) return
    followed.current = params // those of the next link are others
    trainingStore().setSelectedSession(session)
    trainingStore().setShowSessionDetail(true)
  }, [session, params, isFocused])
}
