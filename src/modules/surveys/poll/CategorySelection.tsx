/*
 * Draws the step of the poll in which categories are picked. The choice itself belongs to the
 * poll: an entry asks it whether it is chosen and whether there is room for more, and a press goes
 * back through `poll.toggle`. While the categories load, a loader takes the place of title and
 * list.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { Loader } from '@/orlim/atoms/Loader'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { spacing } from '@/orlim/foundations/tokens'
import { TokenIcon } from '@/orlim/icons/TokenIcon'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'

import type { Poll } from './Poll'
import { StepTitle } from './StepTitle'
import type { NPSSurveyCategoryModel } from './stores'

interface CategorySelectionProps {
  poll: Poll
  categories: readonly NPSSurveyCategoryModel[]
  isLoading: boolean
  /** Given when they could not be had. */
  onRetry?: () => void
}

export const CategorySelection = observer(function CategorySelection({
  poll,
  categories,
  isLoading,
  onRetry,
}: CategorySelectionProps) {
  const { t } = useTranslation()
  if (isLoading) return <Loader />
  // The failure is shown only while the list is empty: categories that are there stay usable even
  // if `onRetry` is given.
  return (
    <>
      <StepTitle>{t('old_nps.category_selection.title')}</StepTitle>
      <View style={styles.list}>
        {categories.map(category => (
          <Category key={category.id} poll={poll} category={category} />
        ))}
        {onRetry && categories.length === 0 && <LoadFailure isPart isDark onRetry={onRetry} />}
      </View>
    </>
  )
})

/**
 * An observer of its own, because `poll.chosen` and `poll.isFull` are read here and not in the
 * list around it.
 */
const Category = observer(function Category({
  poll,
  category,
}: {
  poll: Poll
  category: NPSSurveyCategoryModel
}) {
  // The poll keeps this name, while the entry shows `i18n_label`. `Footer` counts the same
  // `poll.chosen` to decide whether its button is enabled.
  const name = category.get('name') ?? ''
  const isChosen = poll.chosen.includes(name)
  // A chosen entry is never out of reach. Otherwise a full poll would lock the whole list, and no
  // choice could be exchanged for another.
  const isOutOfReach = !isChosen && poll.isFull
  // Chosen comes first, as in the line above. In a full poll the chosen entries are red1000 on
  // their white background, and the others red600 and disabled; while there is room, the others
  // are white.
  const color = isChosen ? 'red1000' : isOutOfReach ? 'red600' : 'white'
  return (
    <Touchable
      aria-selected={isChosen}
      disabled={isOutOfReach}
      style={[styles.category, isChosen && styles.chosen]}
      onPress={() => poll.toggle(name)}
    >
      <TokenIcon name={category.get('icon') ?? ''} size="s24" color={color} />
      <TextComponent fontSize="16" fontWeight="medium" color={color} style={styles.label}>
        {category.get('i18n_label')}
      </TextComponent>
      {isChosen && (
        <View style={styles.tick}>
          <TokenIcon name="tick" size="s16" color="white" />
        </View>
      )}
    </Touchable>
  )
})

const styles = StyleSheet.create({
  list: { gap: spacing.xs, paddingHorizontal: spacing.md, paddingBottom: spacing.md },
  category: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minHeight: dimensions.s56,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderRadius: borderRadius.abs08,
    backgroundColor: colors.radical1200,
  },
  chosen: { backgroundColor: colors.white },
  label: { flex: 1 },
  tick: {
    alignItems: 'center',
    justifyContent: 'center',
    width: dimensions.s24,
    height: dimensions.s24,
    borderRadius: borderRadius.abs012,
    backgroundColor: colors.viridian1000,
  },
})
