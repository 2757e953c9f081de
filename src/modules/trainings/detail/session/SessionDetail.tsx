import { useIsFocused } from 'expo-router/react-navigation'
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'

import { useFollowedLink } from '@/core/navigation'
import { BottomSheetComponent, type BottomSheetHandle } from '@/orlim/organisms/BottomSheet'

import type { Session } from '../../records/sessions'
import { trainingStore } from '../../records/trainingStore'
import { SessionDetailContent } from './SessionDetailContent'

interface SessionDetailProps {
  training: { id: number; name?: string | null }
  sessions: readonly Session[]
}

/** The chosen session in a sheet over its training. Others may lie open in other tabs, and leave it alone. */
export const SessionDetail = observer(function SessionDetail({ training, sessions }: SessionDetailProps) {
  const { showSessionDetail, selectedSession } = trainingStore()
  const session = sessions.find(({ id }) => id === selectedSession?.id) // as it is now
  const isFocused = useIsFocused()

  // A screen that goes takes its sheet along: it would lie over the training when that is opened anew.
  useEffect(
    () => () => {
      const store = trainingStore()
      if (store.selectedSession?.training?.id === training.id) store.closeSessionDetail()
    },
    [training.id],
  )
  // At once: a link to the same session opens it again, and a sheet on its way down would close that.
  useFollowedLink(() => trainingStore().closeSessionDetail())

  if (!showSessionDetail || !isFocused || !session) return null
  return <SessionSheet key={session.id} training={training} session={session} />
})

function SessionSheet({ training, session }: { training: SessionDetailProps['training']; session: Session }) {
  const sheet = useRef<BottomSheetHandle>(null)
  useEffect(() => sheet.current?.open(), [])
  return (
    <BottomSheetComponent
      ref={sheet}
      fitContent
      scrollable
      closeCallback={() => trainingStore().closeSessionDetail()}
    >
      <SessionDetailContent training={training} session={session} />
    </BottomSheetComponent>
  )
}
