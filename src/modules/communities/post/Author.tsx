/*
 * Draws the writer of a post as one row, picture and name together, and a tap anywhere on it opens
 * the employee screen for that access id.
 */
import { memo } from 'react'

import { ROUTES, useStackNavigation } from '@/core/navigation'
import { Avatar } from '@/orlim/atoms/Avatar'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { dimensions } from '@/orlim/foundations/classicTheme'

interface AuthorProps {
  accessId: number
  fullName: string
  avatar?: string
}

/**
 * The props are plain values, not one author object, so memo can compare them: a new object with
 * the same id, name and picture doesn't draw the row again.
 */
export const Author = memo(function Author({ accessId, fullName, avatar }: AuthorProps) {
  const { navigate } = useStackNavigation()
  return (
    <Touchable
      onPress={() => navigate(ROUTES.employeeShow, { accessId })}
      style={{ flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: dimensions.s8 }}
    >
      <Avatar size="s24" label={fullName} avatarUri={avatar} />
      <TextComponent fontWeight="medium" color="grey800" style={{ flexShrink: 1 }}>
        {fullName}
      </TextComponent>
    </Touchable>
  )
})
