import type { DateTime } from 'luxon'
import { memo, type PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/baseTheme'

import { DayIcon } from './DayIcon'
import { MediaImage } from './MediaImage'
import { useCardPress } from './PressableFace'
import { WIDGET_CARD_RADIUS, WidgetCard } from './WidgetCard'

interface PressableCardProps {
  title: string
  /** Shows as a calendar leaf, over the picture's lower edge where there is one. */
  date?: DateTime
  image?: { src: string; isBlurred?: boolean }
  onPress?: () => void
  /** A frame around has the border already, and takes the presses. */
  hideBorders?: boolean
}

/** A card to read and open: a picture, a title and whatever belongs below it. */
export const PressableCard = memo(function PressableCard({
  title,
  date,
  image,
  onPress,
  hideBorders = false,
  children,
}: PropsWithChildren<PressableCardProps>) {
  const content = (
    <>
      {image && (
        <View style={styles.media}>
          <MediaImage uri={image.src} withBlur={image.isBlurred} />
        </View>
      )}
      <View style={styles.content}>
        {date && (
          <View style={[styles.day, image && styles.raised]}>
            <DayIcon date={date} />
          </View>
        )}
        <CardTitle title={title} />
        {children}
      </View>
    </>
  )
  if (hideBorders) return <View>{content}</View>
  return (
    <WidgetCard holdsButtons onPress={onPress}>
      {content}
    </WidgetCard>
  )
})

/** Also without words it is there for those who can't press the card beside it. */
function CardTitle({ title }: { title: string }) {
  const { t } = useTranslation()
  const openCard = useCardPress()
  return (
    <TextComponent
      fontSize="18"
      fontWeight="semibold"
      accessibilityLabel={openCard && (title || t('screens.home.communities.post.view_more'))}
      onPress={openCard}
      style={!title && styles.untitled}
    >
      {title}
    </TextComponent>
  )
}

const LEAF_OVER_PICTURE = 48
const CONTENT_TOP = dimensions.s16

const styles = StyleSheet.create({
  media: {
    overflow: 'hidden',
    borderTopLeftRadius: WIDGET_CARD_RADIUS,
    borderTopRightRadius: WIDGET_CARD_RADIUS,
  },
  content: { padding: dimensions.s20, paddingTop: CONTENT_TOP },
  day: { alignSelf: 'flex-start', marginBottom: dimensions.s20 },
  untitled: { position: 'absolute', top: 0, left: 0, right: 0, height: CONTENT_TOP }, // or phones don't find it
  raised: { marginTop: -LEAF_OVER_PICTURE },
})
