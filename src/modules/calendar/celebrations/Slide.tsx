/*
 * Draws one celebration from its id and kind: the person with a badge, two invisible halves to go
 * back and forth, and below them the reactions and the message field. The person and the post come
 * from the Apollo cache, not from the props. The carousel reuses the same slide for the next
 * person, so the reactions and the field have keys that make them start afresh.
 */
import { useFragment } from '@apollo/client/react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { CalendarValueObjectsEventTypeEnum } from '@/data/graphql/generated/enums/CalendarValueObjectsEventTypeEnum'
import { CelebrationContentDataFragmentDoc } from '@/data/graphql/generated/fragments/CelebrationContentData'
import { PostReactions } from '@/modules/communities'
import { Avatar } from '@/orlim/atoms/Avatar'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { baseColors, shadows } from '@/orlim/foundations/baseTheme'
import { cornerRadius, dimens, spacing } from '@/orlim/foundations/tokens'
import { VectorIcon } from '@/orlim/icons/VectorIcon'

import { MessageField } from './MessageField'
import type { Celebration } from './useCelebrations'

const { BIRTHDAY, FIRSTDAY, WORKIVERSARY } = CalendarValueObjectsEventTypeEnum

/**
 * Beginnings of keys, to which the slide adds `.title` and `.subtitle`. A birthday's title is thus
 * `screens.calendar.celebrations.birthday.title`. A new kind needs an entry here and in `badges`.
 */
const I18N_KEYS = {
  [BIRTHDAY]: 'screens.calendar.celebrations.birthday',
  [WORKIVERSARY]: 'screens.calendar.celebrations.anniversary',
  [FIRSTDAY]: 'screens.calendar.celebrations.new_joiner',
} as const

/**
 * Each entry is spread into `VectorIcon`, so its names have to be those of the icon's props.
 */
const badges = {
  [BIRTHDAY]: { icon: 'gift', color: 'radical1000' },
  [WORKIVERSARY]: { icon: 'diamond', color: 'indigo800' },
  [FIRSTDAY]: { icon: 'add-user', color: 'viridian1000' },
} as const

interface SlideProps extends Celebration {
  /**
   * Undefined when there is nobody on that side. The half is then a plain view that takes no
   * press.
   */
  onPressLeft?: () => void
  onPressRight?: () => void
  onFocusInput: () => void
  onBlurInput: () => void
}

/** One person and their day, and what others say to it. */
export function Slide({ id, type, onPressLeft, onPressRight, onFocusInput, onBlurInput }: SlideProps) {
  const { t } = useTranslation()
  // Reads the cache and sends no request, and renders again when the entry changes. The reference
  // has to match the id under which the cache holds the event: for id 7 that is
  // `CalendarCalendarEvent:7`.
  const { data, complete } = useFragment({
    fragment: CelebrationContentDataFragmentDoc,
    fragmentName: 'CelebrationContentData',
    from: `CalendarCalendarEvent:${id}`,
  })
  // An incomplete entry counts as none: the names turn out empty, and reactions and message field
  // stay away until the cache has every field.
  const { employee, post } = complete ? data : {}
  const fullName = employee?.fullName ?? ''
  // `||` and not `??`, so that an empty preferred name is passed over too: with '' and the first
  // name Ana, the name is Ana.
  const name = employee?.preferredName || employee?.firstName || fullName
  const texts = I18N_KEYS[type]

  // The halves come last within the person's block and fill it, so they lie over avatar and texts
  // and take the presses there. Reactions and field are outside that block and stay within reach.
  return (
    <View style={styles.slide}>
      <View style={styles.person}>
        <View>
          <Avatar size="s80" label={fullName} avatarUri={employee?.access?.avatar} />
          <View style={styles.badge}>
            <VectorIcon {...badges[type]} size="large" />
          </View>
        </View>
        <View style={styles.texts}>
          <TextComponent accessibilityRole="header" fontSize="18" fontWeight="semibold" textAlign="center">
            {t(`${texts}.title`, { name: fullName, count: post?.workiversaryCount ?? 0 })}
          </TextComponent>
          <TextComponent fontSize="14" textAlign="center" color="grey800">
            {t(`${texts}.subtitle`, { name })}
          </TextComponent>
        </View>
        <View style={styles.halves}>
          <Half name={t('screens.documents.edit.back')} onPress={onPressLeft} />
          <Half name={t('screens.expenses.cta_next')} onPress={onPressRight} />
        </View>
      </View>
      {post && (
        <>
          <View style={styles.reactions}>
            <PostReactions key={post.id} postId={post.id} />
          </View>
          <MessageField key={id} postId={post.id} name={name} onFocus={onFocusInput} onBlur={onBlurInput} />
        </>
      )}
    </View>
  )
}

/** Without `onPress` it is a view of another kind: on Android, the same view would keep its name for screen readers. */
const Half = ({ name, onPress }: { name: string; onPress?: () => void }) =>
  onPress ? (
    <Touchable fullOpacity accessibilityLabel={name} onPress={onPress} style={styles.half} />
  ) : (
    <View style={styles.half} />
  )

/**
 * The offsets follow from this size: a badge of 24 would stick out 8 at the top and 12 on the
 * right of the avatar.
 */
const BADGE = dimens.md

/**
 * `person` grows into the free height, which pushes reactions and field to the bottom. In a space
 * 700 wide, the slide keeps to 560 with 70 left on either side.
 */
const styles = StyleSheet.create({
  slide: { flexGrow: 1, gap: spacing.md, width: '100%', maxWidth: 560, alignSelf: 'center' },
  person: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.lg,
    paddingTop: spacing.md, // the badge reaches up
  },
  badge: {
    position: 'absolute',
    top: -BADGE / 3,
    right: -BADGE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    width: BADGE,
    height: BADGE,
    borderRadius: cornerRadius.xl,
    backgroundColor: baseColors.white,
    transform: [{ rotate: '-15deg' }],
    ...shadows.lg,
  },
  texts: { gap: spacing['3xs'] },
  halves: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
  half: { flex: 1 },
  reactions: { alignItems: 'center' },
})
