/*
 * Shows the description of a course with its competencies as tags, then its files. Each of the two
 * blocks is left out when it has nothing to show. A long description starts folded, and a text
 * button below it switches between the two states.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { DescriptionHTML } from '@/orlim/atoms/DescriptionHTML'
import { ListCard } from '@/orlim/atoms/ListCard'
import { Card } from '@/orlim/atoms/Card'
import { Tag } from '@/orlim/atoms/Tag'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'

import { borderedCard } from '../components/borderedCard'
import { FileRow } from '../components/FileRow'
import { Heading } from '../components/Heading'
import type { TrainingFile } from '../records/files'
import { blockStyle } from './blockStyle'

/**
 * Counted without tags: 240 letters within a pair of p tags make 247 characters but still count as
 * 240, and stay whole. One letter more makes the text foldable. Entities are counted as they are
 * written, so '&amp;' counts as five.
 */
const LONGEST_WHOLE_TEXT = 240
const LINES_WHEN_FOLDED = 5

/** Markup takes no room on the screen. */
export const canFold = (description: string) =>
  description.replace(/<[^>]*>/g, '').length > LONGEST_WHOLE_TEXT

interface TrainingContentProps {
  training: { description?: string | null }
  /**
   * Drawn inside the description's card, so they do not appear for a course without a description.
   */
  competencies: readonly { id: number; name: string | null }[]
  trainingFiles: readonly TrainingFile[]
}

/** What the course is about, and what there is to read. */
export function TrainingContent({ training, competencies, trainingFiles }: TrainingContentProps) {
  const { t } = useTranslation()
  return (
    <>
      {!!training.description && (
        <View style={blockStyle}>
          <Heading>{t('screens.training_detail.overview')}</Heading>
          <Card style={[borderedCard.outline, borderedCard.content]}>
            <Description text={training.description} />
            {competencies.length > 0 && (
              <View style={styles.tags}>
                {competencies.map(({ id, name }) => (
                  <Tag key={id} content={name ?? ''} color="grey800" />
                ))}
              </View>
            )}
          </Card>
        </View>
      )}
      {trainingFiles.length > 0 && (
        <View style={blockStyle}>
          <Heading>{t('screens.training_detail.course_materials')}</Heading>
          <ListCard
            items={trainingFiles}
            contentStyle={borderedCard.outline}
            renderItem={({ item }) => <FileRow file={item} />}
          />
        </View>
      )}
    </>
  )
}

function Description({ text }: { text: string }) {
  const { t } = useTranslation()
  // Kept for as long as the component is mounted; a new text does not fold it again.
  const [isUnfolded, setIsUnfolded] = useState(false)
  const isFoldable = canFold(text)
  // For 300 letters, compact begins as true and the button offers more; a press makes compact
  // false and the button offers less. For 100 letters, compact stays false and there is no button.
  return (
    <View style={styles.description}>
      <DescriptionHTML
        description={text}
        compact={isFoldable && !isUnfolded}
        numberOfLines={LINES_WHEN_FOLDED}
      />
      {isFoldable && (
        <TextComponent
          underline
          fontSize="16"
          color="viridian1200"
          aria-expanded={isUnfolded}
          style={styles.fold}
          onPress={() => setIsUnfolded(!isUnfolded)}
        >
          {t(isUnfolded ? 'screens.training_detail.less' : 'screens.training_detail.more')}
        </TextComponent>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: dimensions.s8 },
  description: { alignItems: 'flex-start' },
  fold: { paddingVertical: dimensions.s8 },
})
