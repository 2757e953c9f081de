/*
 * Offers the way to the emoji sheet, either as a labelled tag or as a bare icon button. Both take
 * the same press, which pushes the sheet's route with the resource's id and kind. The sheet finds
 * out from these params alone what a chosen emoji is for, so the kind has to be one that
 * EmojiPickerBS has a handler for.
 */
import { router } from 'expo-router'
import { memo } from 'react'

import { useTranslation } from '@/core/i18n'
import { Button } from '@/orlim/atoms/Button'
import { Tag } from '@/orlim/atoms/Tag'
import { Touchable } from '@/orlim/atoms/Touchable'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { REACTIONS_RESOURCES } from '../../records/reactions/reactionActions'

interface EmojiPickerProps {
  resourceId: string
  /** Says in words what it does, where nobody has reacted yet. */
  emphasize?: boolean
}

/** Opens the sheet with all emojis. */
export const EmojiPicker = memo(function EmojiPicker({ resourceId, emphasize = true }: EmojiPickerProps) {
  const { t } = useTranslation()
  const label = t('screens.home.communities.add_reaction')
  const handlePress = () =>
    router.push({
      pathname: '/bottom-sheets/emoji-picker',
      params: { resourceId, resourceType: REACTIONS_RESOURCES.Posts },
    })

  // The icon says nothing in words, so the label goes to screen readers instead.
  if (!emphasize) {
    return (
      <Button
        icon="add-emoji"
        size="300"
        variant="transparent"
        accessibilityLabel={label}
        onPress={handlePress}
      />
    )
  }
  return (
    <Touchable onPress={handlePress}>
      <Tag
        content={label}
        fontWeight="medium"
        color="grey1000"
        tagColor="darker040"
        iconName="add-emoji"
        iconColor="grey800"
        iconSize="s20"
        tagStyle={{ height: dimensions.s32 }}
      />
    </Touchable>
  )
})
