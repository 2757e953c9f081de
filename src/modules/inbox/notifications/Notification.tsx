/*
 * Renders one notification as a card with two separate actions: a press on the card opens what it
 * links to, and the envelope switches its read mark. The texts come from the model that is passed
 * in, but the read state is looked up by id in the cache. A mark that the platform has taken
 * changes that cached record, and with it the dot and the envelope.
 */
import { memo } from 'react'
import { StyleSheet } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { TokenIcon } from '@/orlim/icons/TokenIcon'
import { secondTapStore } from '@/orlim/stores/secondTapStore'
import { linking } from '@/platform/linking'

import { InboxCard } from '../components/InboxCard'
import type { InboxNotificationListItemModel } from '../records/InboxNotificationListItemModel'
import { useInboxNotificationActions, useInboxNotificationIsRead } from '../records/notificationMarks'
import { NotificationBadge } from './NotificationBadge'

interface NotificationProps {
  notification: InboxNotificationListItemModel
}

/** Opening what it speaks of leaves it unread: that is said by the envelope alone. */
export const Notification = memo(function Notification({ notification }: NotificationProps) {
  const { id, title, body, displayDate, mobileResourceUrl } = notification
  // The model has a `readAt` too, but that one stays as it was when the list was built. As the
  // component is memoised and its prop doesn't change with a mark, this hook is what renders it
  // again.
  const isRead = useInboxNotificationIsRead(id)
  return (
    <InboxCard
      top={
        <>
          <NotificationBadge read={isRead} />
          <ReadToggle id={id} title={title} isRead={isRead} />
        </>
      }
      title={title}
      onPress={
        mobileResourceUrl ? () => void linking.open(linking.createAddress(mobileResourceUrl)) : undefined
      }
    >
      {!!body.trim() && (
        <TextComponent fontSize="16" color="grey800">
          {body.trim()}
        </TextComponent>
      )}
      <TextComponent color="grey800">{displayDate}</TextComponent>
    </InboxCard>
  )
})

interface ReadToggleProps {
  id: number
  title: string
  isRead: boolean
}

function ReadToggle({ id, title, isRead }: ReadToggleProps) {
  const { t } = useTranslation()
  const { markInboxNotificationAsRead, markInboxNotificationAsUnread } = useInboxNotificationActions()
  // The order matters: a refused mark rejects at the first line, so the shield is only raised once
  // the envelope has changed its meaning.
  const mark = async () => {
    await (isRead ? markInboxNotificationAsUnread(id) : markInboxNotificationAsRead(id))
    secondTapStore().shield() // the same press now takes it back
  }
  // The label says what a press will do, the icon how things stand: a read entry has an open
  // envelope and offers to mark it unread. With the title added, a screen reader can tell the
  // envelopes of several entries apart.
  const label = t(
    isRead ? 'screens.inbox.notifications.mark_unread' : 'screens.inbox.notifications.mark_read',
  )
  return (
    <Touchable
      accessibilityLabel={`${label}: ${title}`}
      hitSlop={dimensions.s8}
      onPress={() => void mark().catch(() => {})} // the envelope stays as it was, which says enough
      style={styles.toggle}
    >
      <TokenIcon
        name={isRead ? 'envelope-open' : 'envelope'}
        size="s20"
        color={isRead ? 'grey600' : 'grey800'}
      />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  toggle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: dimensions.s32,
    height: dimensions.s32,
    borderRadius: borderRadius.abs999,
    backgroundColor: colors.darker080,
  },
})
