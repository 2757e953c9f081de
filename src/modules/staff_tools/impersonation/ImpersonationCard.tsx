import { useEffect, useState } from 'react'

import { useLatestState } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ErrorLogger } from '@/core/logging'
import { useAuthActions } from '@/session'
import { getBecomeAccessId } from '@/core/storage'
import { Button } from '@/orlim/atoms/Button'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { ToolCard } from '../components/ToolCard'
import { ToolField } from '../components/ToolField'
import { performBecome } from './performBecome'

/** Starts acting as another person, or ends it. Which of the two is settled when the screen opens. */
export function ImpersonationCard() {
  const [isActing, setIsActing] = useState<boolean>()
  useEffect(() => void getBecomeAccessId().then(id => setIsActing(Boolean(id))), [])
  if (isActing === undefined) return null
  return isActing ? <EndCard /> : <BecomeCard />
}

function EndCard() {
  const { logout } = useAuthActions()
  return (
    <ToolCard title="End user become session">
      <Button fullWidth title="End" onPress={() => void logout({ type: 'manual' })} />
    </ToolCard>
  )
}

function BecomeCard() {
  const { t } = useTranslation()
  const showToast = useToast()
  const [accessId, setAccessId, readAccessId] = useLatestState('') // one figure less is somebody else
  const [isBecoming, setIsBecoming] = useState(false)

  const handleSubmit = async () => {
    const typed = readAccessId()
    if (!typed) return
    setIsBecoming(true)
    try {
      await performBecome(typed)
    } catch (error) {
      ErrorLogger.trackError(error, { hint: 'Acting as another person' })
      showToast(t('common.error'), 'error')
    } finally {
      setIsBecoming(false)
    }
  }

  return (
    <ToolCard title="Type here the id of the ACCESS you want to become">
      <ToolField
        label="Become Access ID"
        placeholder="type access id here..."
        keyboardType="numeric"
        value={accessId}
        onChangeText={setAccessId}
        onSubmitEditing={() => void handleSubmit()}
      />
      <Button fullWidth title="Submit" loading={isBecoming} onPress={() => void handleSubmit()} />
    </ToolCard>
  )
}
