/*
 * Lays out the card that the request types share: picture, title, description, due state and date,
 * then whatever children and buttons the caller adds. The person's record is read from the cache
 * here, while the rest comes from the request model. The memo compares props one by one, so a
 * caller that builds new buttons on each render makes the card render again.
 */
import { memo, type PropsWithChildren, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { Avatar } from '@/orlim/atoms/Avatar'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { GlyphBadge } from '../components/GlyphBadge'
import { InboxCard } from '../components/InboxCard'
import type { InboxRequestListItemModel } from '../records/InboxRequestListItemModel'
import { useAccess } from '../records/useAccess'
import { DueStateBadge } from './DueStateBadge'

export interface RequestCardProps {
  request: InboxRequestListItemModel
}

interface RequestProps extends RequestCardProps {
  /** The answer, where it can be given on the spot. */
  buttons?: ReactNode
  onPress?: () => void
}

/** What every request says about itself, whatever its type. */
export const Request = memo(function Request({
  request,
  buttons,
  onPress,
  children,
}: PropsWithChildren<RequestProps>) {
  // Until the person's record is complete, or where the request names nobody, the glyph shows in
  // place of the avatar.
  const { access } = useAccess(request.avatarAccessIdentifier)
  // A description of nothing but spaces becomes empty and is left out, with no blank line on the
  // card.
  const description = request.description?.trim()
  return (
    <InboxCard
      top={
        access ? (
          <Avatar avatarUri={access.avatar} label={access.fullName} size="s32" />
        ) : (
          <GlyphBadge icon={request.icon ?? 'calendar'} />
        )
      }
      title={request.text}
      onPress={onPress}
    >
      {!!description && (
        <TextComponent fontSize="16" color="grey800">
          {description}
        </TextComponent>
      )}
      <View style={styles.dates}>
        <DueStateBadge dueDateState={request.dueState} ago={request.dueAgo} />
        <TextComponent color="grey800">{request.displayDate}</TextComponent>
      </View>
      {children}
      {buttons && <View style={styles.buttons}>{buttons}</View>}
    </InboxCard>
  )
})

const styles = StyleSheet.create({
  buttons: { marginTop: dimensions.s8 },
  dates: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: dimensions.s8 },
})
