import { useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { navigationRef, ROUTES } from '@/core/navigation'
import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimens, spacing } from '@/orlim/foundations/tokens'
import { iconLabel } from '@/orlim/icons/iconLabel'
import { SearchInput } from '@/orlim/molecules/SearchInput'
import { useShieldAfter } from '@/orlim/stores/secondTapStore'
import { useScreen } from '@/orlim/templates/screen/useScreen'
import { shrinkInto } from '@/platform/shrinkingText'

import { InboxIcon, LARGEST_TITLE_SCALE, MonthPicker, ProgressCounter, TodayButton } from './headerParts'

const openInbox = () => navigationRef.isReady() && navigationRef.navigate(ROUTES.inbox)

interface FirstLevelRowProps {
  /** The active filter, where it stands beside the title. */
  filterLabel?: string
  onPressFilter: () => void
}

/** In points: a letter of title and month, what stands beside them, and another button there. It may be too much for a row. */
const [LETTER, OTHERS, ANOTHER] = [10, 110, 36]

/** The top row of a tab's first screen: a large title, and what leads elsewhere. */
export function FirstLevelRow({ filterLabel, onPressFilter }: FirstLevelRowProps) {
  const screen = useScreen()
  const [isSearching, setIsSearching] = useState(false)
  useShieldAfter(isSearching ? 'search' : 'title') // they have different buttons in one place
  const { title, secondaryTitle, activeMonthLabel, todayButton, progress } = screen
  const hasMonth = Boolean(screen.selectableMonth || screen.activeDay) && !!activeMonthLabel
  const { width } = useWindowDimensions()
  const others = OTHERS + [todayButton, screen.searchEnabled].filter(Boolean).length * ANOTHER
  const isTight = hasMonth && `${title} ${activeMonthLabel}`.length * LETTER > width - others
  // Alone it can greet long names, too.
  const linesOfTitle = isTight || !(hasMonth || filterLabel || secondaryTitle) ? 2 : 1
  // Android fits letters into their room when a text is new, and not when its neighbours have taken some of it.
  const neighbours = [hasMonth ? activeMonthLabel : filterLabel, secondaryTitle, width - others].join()

  if (isSearching) {
    const handleCancel = () => {
      setIsSearching(false)
      screen.updateSearch('')
    }
    return (
      <View style={styles.row}>
        <View style={styles.search}>
          <SearchInput
            autoFocus
            alwaysShowCancel
            search={screen.search ?? ''}
            setSearch={screen.updateSearch}
            onPressCancel={handleCancel}
          />
        </View>
      </View>
    )
  }

  return (
    <View style={styles.row}>
      <View style={styles.titles}>
        {!!title && (
          <TextComponent
            key={neighbours}
            accessibilityRole="header"
            fontSize={isTight ? '16' : '20'}
            fontWeight="semibold"
            numberOfLines={linesOfTitle}
            {...shrinkInto(linesOfTitle, title)}
            maxFontSizeMultiplier={LARGEST_TITLE_SCALE}
            style={styles.title}
          >
            {title}
          </TextComponent>
        )}
        {hasMonth ? (
          <MonthPicker
            isWhole
            isSmall={isTight}
            label={activeMonthLabel}
            expanded={screen.monthPickerExpanded}
            onPress={screen.expandMonthPicker}
          />
        ) : (
          filterLabel && <MonthPicker label={filterLabel} expanded={false} onPress={onPressFilter} />
        )}
        {!!secondaryTitle && (
          <TextComponent
            fontSize="20"
            numberOfLines={1}
            maxFontSizeMultiplier={LARGEST_TITLE_SCALE}
            style={styles.title}
          >
            {secondaryTitle}
          </TextComponent>
        )}
      </View>
      <View style={[styles.actions, !progress && styles.withIcons]}>
        {todayButton && <TodayButton {...todayButton} />}
        {screen.searchEnabled && (
          <Button
            variant="transparent"
            size="400"
            icon="magnifying-glass"
            accessibilityLabel={iconLabel('magnifying-glass')}
            onPress={() => setIsSearching(true)}
          />
        )}
        {progress ? <ProgressCounter {...progress} /> : <InboxIcon onPress={openInbox} />}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xs,
    minHeight: dimens.md,
    paddingVertical: spacing['3xs'], // for titles of two lines
  },
  titles: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  title: { flexShrink: 1 },
  actions: { flexDirection: 'row', alignItems: 'center', gap: spacing['3xs'] },
  withIcons: { marginRight: -spacing.xs }, // their own room ends where the screen's begins
  search: { flex: 1 },
})
