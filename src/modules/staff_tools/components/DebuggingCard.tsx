import { observer } from 'mobx-react-lite'
import { useState } from 'react'

import { demoStore, useAuthActions } from '@/session'
import { biometricAuthStore } from '@/modules/auth'

import { ToolButton } from './ToolButton'
import { ToolCard } from './ToolCard'

function failWhileHandling() {
  throw new Error('This a forced handler error')
}

/** Brings about what the app has to survive. */
export const DebuggingCard = observer(function DebuggingCard() {
  const { logout } = useAuthActions()
  const [isBroken, setIsBroken] = useState(false)
  if (isBroken) throw new Error('This a forced render error')

  const demo = demoStore()
  const handleResetBiometrics = async () => {
    await biometricAuthStore().reset()
    await logout({ type: 'manual' })
  }

  const actions: [title: string, onPress: () => void, enabled?: boolean][] = [
    ['Force an application render error', () => setIsBroken(true)],
    ['Force an application handler error', failWhileHandling],
    ['Force expire session', () => void logout({ type: 'manual' })],
    ['Reset biometric auth', () => void handleResetBiometrics()],
    [
      demo.demoBannerVisible ? 'Hide Demo Banner' : 'Show Demo Banner',
      () => demo.setDemoBannerVisibility(!demo.demoBannerVisible),
      demo.enabled,
    ],
  ]
  return (
    <ToolCard title="Debugging">
      {actions.map(([title, onPress, enabled]) => (
        <ToolButton key={title} title={title} enabled={enabled} onPress={onPress} />
      ))}
    </ToolCard>
  )
})
