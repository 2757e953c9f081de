/*
 * Shows the applied filter as a strip of chips that scrolls sideways. It reads the values from the
 * shared filter provider and writes back there when a cross is pressed, so it holds no state of
 * its own. The date and the two times open the filter screen, as a search needs them, whereas
 * location and type may be absent.
 */
import { ScrollView, StyleSheet } from 'react-native'

import { formatDateWithLocale } from '@/core/dates'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { screenDimens, spacing } from '@/orlim/foundations/tokens'

import { useSpacesFilter } from '../records/SpacesFilterProvider'
import { workSpaceTypeBackLabel } from '../records/spaceTypes'
import { FilterButton, FilterChip, TouchableChip } from './FilterChip'

/** What the list is searched by. Type and place can be dropped from here, the rest is changed in the filter. */
export function FilterHeader() {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const { filterVariables, onChangeLocation, onChangeType } = useSpacesFilter()
  // Location and type are objects with an id, the other three are plain values; the date still has
  // to be formatted.
  const { date, location, type, start, end } = filterVariables
  // Shared by the button and the chips that have no cross.
  const openFilter = () => navigation.navigate(ROUTES.spacesFilters)

  // The location is tested against undefined, so an id of 0 would still show its chip; the type
  // goes by truthiness, so an empty id hides it. The crosses call the change functions without an
  // argument, which leaves the press event out.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      alwaysBounceHorizontal={false}
      style={styles.strip}
      contentContainerStyle={styles.chips}
    >
      <FilterButton onPress={openFilter} />
      <TouchableChip
        label={t('screens.spaces.spacesFilters.chips.date')}
        filterValue={formatDateWithLocale(date, 'monthDay')}
        onPress={openFilter}
      />
      {location.id !== undefined && (
        <FilterChip
          label={t('screens.spaces.spacesFilters.chips.location')}
          filterValue={location.label}
          onPress={() => onChangeLocation()}
        />
      )}
      {!!type.id && (
        <FilterChip
          label={t('screens.spaces.spacesFilters.chips.type')}
          filterValue={t(workSpaceTypeBackLabel(type.id))}
          onPress={() => onChangeType()}
        />
      )}
      <TouchableChip
        label={t('screens.spaces.spacesFilters.chips.start')}
        filterValue={start}
        onPress={openFilter}
      />
      <TouchableChip
        label={t('screens.spaces.spacesFilters.chips.end')}
        filterValue={end}
        onPress={openFilter}
      />
    </ScrollView>
  )
}

/**
 * The negative margin of the strip and the padding of its content are the same size: the chips
 * start in line with the list, yet scroll out to the edge of the screen.
 */
const styles = StyleSheet.create({
  // From edge to edge, though it stands in a list that keeps its distance.
  strip: { flexGrow: 0, marginHorizontal: -screenDimens.horizontalSpacing },
  chips: {
    alignItems: 'center',
    gap: spacing.xs,
    paddingHorizontal: screenDimens.horizontalSpacing,
    paddingTop: spacing['3xs'],
    paddingBottom: spacing.md,
  },
})
