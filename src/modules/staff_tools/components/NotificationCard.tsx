import { useState } from 'react'

import { sendLocalNotification, sendLocalNotificationWithDeepLink } from '@/session/push'
import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'

import { ToolCard } from './ToolCard'
import { ToolField } from './ToolField'

const BODY = "Here's the test notification body"

/** Sends this phone a notification, to try where a tap on it leads. */
export function NotificationCard() {
  const [path, setPath] = useState('')
  const handleSend = () =>
    path
      ? sendLocalNotificationWithDeepLink('📬 Test Notification with Link', BODY, path)
      : sendLocalNotification('📬 Test Notification', BODY)

  return (
    <ToolCard title="Debugging Notifications">
      <TextComponent>
        Force an aplication notification. Optional: Add a path to debug notification deep linking. Example:
        /posts/events/1
      </TextComponent>
      <ToolField
        label="Navigate to"
        placeholder="type path here..."
        keyboardType="default"
        value={path}
        onChangeText={setPath}
      />
      <Button fullWidth title="Force notification" onPress={() => void handleSend()} />
    </ToolCard>
  )
}
