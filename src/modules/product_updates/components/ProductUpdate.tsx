/*
 * Draws the summary of a product update: its module, short description and release tag, and on
 * request the long text and the author. ProductUpdate picks the parts, and ReleaseTag words the
 * date by whether it has passed. Parts whose data is missing are left out without a gap or a
 * placeholder.
 */
import { DateTime } from 'luxon'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { Avatar } from '@/orlim/atoms/Avatar'
import { Tag } from '@/orlim/atoms/Tag'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { spacing } from '@/orlim/foundations/tokens'

import type { ProductUpdateModel } from '../records/models'
import { isAlreadyReleased } from '../records/released'
import { StructuredText } from './StructuredText'

function ReleaseTag({ releaseDate }: Pick<ProductUpdateModel, 'releaseDate'>) {
  const { t } = useTranslation()
  // Luxon answers text that it can't read with an invalid date instead of throwing, by default.
  // Without the check the tag would show that as its date.
  const date = DateTime.fromISO(releaseDate)
  if (!date.isValid) return null
  const isReleased = isAlreadyReleased(date)
  // What is out names the day, what is to come just the month: in US English "March 05, 2024"
  // against "March 2024". The const assertion keeps 'long' and 'numeric' as literal types, which
  // the options of toLocaleString ask for.
  const month = { month: 'long', year: 'numeric' } as const
  return (
    <Tag
      color="grey1000"
      tagColor={isReleased ? 'blue150' : 'champagne200'}
      tagStyle={styles.tag}
      content={
        isReleased
          ? t('product_updates.release_date.released', {
              date: date.toLocaleString({ day: '2-digit', ...month }),
            })
          : t('product_updates.release_date.coming_soon', { date: date.toLocaleString(month) })
      }
    />
  )
}

/**
 * Both flags are off when left out, which gives the short form without the article's text and
 * author.
 */
interface ProductUpdateProps {
  productUpdate: ProductUpdateModel
  showAuthor?: boolean
  showLongDescription?: boolean
}

/** What an article is about and since when it holds, with its text and its author where there is room. */
export function ProductUpdate({ productUpdate, showAuthor, showLongDescription }: ProductUpdateProps) {
  const { relatedModule, shortDescription, releaseDate, longDescription, author } = productUpdate
  return (
    <View style={styles.content}>
      {relatedModule && (
        <TextComponent fontSize="14" fontWeight="medium" color="grey800">
          {relatedModule.name}
        </TextComponent>
      )}
      <TextComponent fontSize="16">{shortDescription}</TextComponent>
      <ReleaseTag releaseDate={releaseDate} />
      {showLongDescription && <StructuredText content={longDescription} />}
      {showAuthor && author && (
        <View style={styles.author}>
          <Avatar size="s48" label={author.name} />
          <View style={styles.names}>
            <TextComponent fontSize="16" fontWeight="medium">
              {author.name}
            </TextComponent>
            <TextComponent fontSize="14" color="grey800">
              {author.position}
            </TextComponent>
          </View>
        </View>
      )}
    </View>
  )
}

/**
 * A View stretches its children across, so the tag needs alignSelf to stay as wide as its words.
 * The names may shrink because otherwise a long one would run past the edge beside the avatar
 * instead of wrapping.
 */
const styles = StyleSheet.create({
  content: { gap: spacing.xs, marginTop: spacing['3xs'] },
  tag: { alignSelf: 'flex-start' },
  author: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, marginTop: spacing.md },
  names: { flexShrink: 1 },
})
