/*
 * Collects the day, the times, the type and the location of a search. Day and times are kept in
 * this screen's own state and reach the shared filter only when the button is pressed. Type and
 * location are only shown here: their links open screens that write to the shared filter
 * themselves. That is why going back drops the first two and keeps the others.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { dateToBackendString, stringToDate } from '@/core/dates'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { Form } from '@/orlim/organisms/formKit/Form'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { useSpacesFilter } from '../records/SpacesFilterProvider'
import { workSpaceTypeBackLabel } from '../records/spaceTypes'
import { useChosenDay } from '../records/useChosenDay'

/** When, where and what kind of space somebody needs. Day and times are lost by going back, type and location stay chosen. */
export default function SpacesFilters() {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const filter = useSpacesFilter()
  // The day is held as a string while it is edited, and turned into a date again in `handleApply`.
  const [date, setDate] = useChosenDay(dateToBackendString(filter.currentDate))
  // The filter only gives the first value. Later changes of `currentStart` don't reach this state
  // while the screen stays mounted, so returning from the type or location screen keeps the times
  // picked here.
  const [start, setStart] = useState(filter.currentStart)
  const [end, setEnd] = useState(filter.currentEnd)

  const handleApply = () => {
    log(logEvents.spaces.filter_space_availibility)
    // The three values go together, because the provider replaces one that is left out with the
    // present day or a default time, not with what was chosen before.
    filter.onChangeFilterVariables({ date: stringToDate(date), start, end })
    // Goes back to the list that lies beneath, instead of stacking a second one on top.
    navigation.popTo(ROUTES.spacesList)
  }
  return (
    <ScreenProvider
      title={t('screens.spaces.spacesFilters.title')}
      ctaTitle={t('screens.spaces.spacesFilters.form.button')}
      onPressCTA={handleApply}
    >
      <Screen>
        <View style={styles.cards}>
          <Form>
            <Form.DatePicker
              label={t('screens.spaces.spacesFilters.form.date')}
              value={date}
              onChange={setDate}
            />
            <Form.TimePicker
              label={t('screens.spaces.spacesFilters.form.from')}
              value={start}
              onChange={setStart}
            />
            <Form.TimePicker
              label={t('screens.spaces.spacesFilters.form.to')}
              value={end}
              onChange={setEnd}
            />
          </Form>
          <Form>
            <Form.Link
              label={t('screens.spaces.spacesFilters.form.type')}
              content={filter.currentTypeLabel && t(workSpaceTypeBackLabel(filter.currentTypeLabel))}
              onPress={() => navigation.navigate(ROUTES.spacesFiltersTypeForm)}
            />
            <Form.Link
              label={t('screens.spaces.spacesFilters.form.location')}
              content={filter.currentLocationLabel}
              onPress={() => navigation.navigate(ROUTES.spacesFiltersLocationForm)}
            />
          </Form>
        </View>
      </Screen>
    </ScreenProvider>
  )
}

const styles = StyleSheet.create({ cards: { gap: dimensions.s16 } })
