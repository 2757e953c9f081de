/*
 * Lists the shifts of the selected day that can be asked for, and passes the chosen one on to the
 * confirmation screen by way of swappingShiftsStore. The selected day and the applied employees
 * decide what the list asks for, and the same employees narrow the dots in the calendar. A card
 * with a single holder leads straight on, while one with several first opens a sheet to choose the
 * teammate.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'

import { dateToBackendString } from '@/core/dates'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import type { SelectableSwapShiftFragment } from '@/data/graphql/generated/fragments/SelectableSwapShift'
import { LongList } from '@/orlim/organisms/LongList'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { swappingShiftsStore } from '../records/swappingShiftsStore'
import { useChosenSwap } from '../records/useLatestShift'
import { EmployeesSelector } from './employees/EmployeesSelector'
import { EmptyState } from './EmptyState'
import type { SelectableSwapShift } from './selectableShifts/SelectableSwapShift'
import { useSelectableSwapShifts, useShiftsColors } from './selectableShifts/shiftQueries'
import { ShiftCard } from './ShiftCard'
import { Skeleton } from './Skeleton'
import { SelectTeammate } from './teammate/SelectTeammate'
import { useData } from './useData'
import { useLeavingOnceAsked } from './useLeavingOnceAsked'

/** Chooses the shift that one would like to have, and whose. */
export default observer(function SelectSwappingShift() {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const { today, selectedDay, ...data } = useData()
  const { currentShiftId } = useChosenSwap()
  // These follow every tap in the filter sheet, whereas appliedIds change when it closes. Kept
  // apart, the taps don't send the queries below out again one by one.
  const [chosenIds, setChosenIds] = useState<number[]>([])
  const [appliedIds, setAppliedIds] = useState<number[]>()
  const [isFiltering, setIsFiltering] = useState(false)
  // The shift whose teammate is still to be chosen. The sheet for that is shown as long as this is
  // set.
  const [group, setGroup] = useState<SelectableSwapShift>()
  useLeavingOnceAsked()

  // Start and end are the same day, for the list and for the employees offered in the filter.
  const day = dateToBackendString(selectedDay)
  const days = { startAt: day, endAt: day }
  const { selectableSwapShifts, loading, hasFailed, retry } = useSelectableSwapShifts({
    ...days,
    employeeIds: appliedIds,
  })
  const { shiftsColors } = useShiftsColors({
    startAt: data.firstDotted,
    endAt: data.lastDotted,
    employeeIds: appliedIds,
  })

  const choose = (shift: SelectableSwapShiftFragment) => {
    // This screen stays in the stack below the confirmation, so the teammate sheet is taken away
    // before leaving.
    setGroup(undefined)
    // The confirmation closes itself when either shift is missing, so both are stored before
    // navigating there.
    swappingShiftsStore().setCurrentShiftId(currentShiftId)
    swappingShiftsStore().setRequestedShift(shift)
    navigation.navigate(ROUTES.swappingShiftConfirmation)
  }
  const handlePress = (pressed: SelectableSwapShift) => {
    // One record leaves others empty and is chosen at once. Three records leave two in others, so
    // the group is kept and the sheet asks whose shift it should be.
    const [first, ...others] = pressed.shifts
    if (first && others.length === 0) choose(first)
    else setGroup(pressed)
  }

  return (
    <ScreenProvider
      title={t('screens.calendar.title')}
      isMaxYearCurrentMonth={false}
      activeMonth={data.activeMonth}
      onActiveMonthChange={data.setActiveMonth}
      activeDay={selectedDay}
      onActiveDayChange={data.setSelectedDay}
      minDate={today}
      dayDots={shiftsColors}
      removeSpacing
      actions={[
        {
          value: 'filter',
          icon: 'filter',
          showBadge: chosenIds.length > 0,
          onPress: () => setIsFiltering(true),
        },
      ]}
    >
      <Screen withScroll={false}>
        <LongList
          areCards
          items={selectableSwapShifts.models}
          renderItem={({ item }) => (
            <ShiftCard id={item.id ?? 0} selectableSwapShift={item} onPress={() => handlePress(item)} />
          )}
          isLoading={loading}
          skeleton={<Skeleton />}
          empty={<EmptyState />}
          hasFailed={hasFailed}
          onRetry={retry}
        />
      </Screen>
      {isFiltering && (
        <EmployeesSelector
          {...days}
          selectedValues={chosenIds}
          onSubmit={setChosenIds}
          onClose={() => {
            setIsFiltering(false)
            // However the sheet was closed, what is ticked by then is applied.
            setAppliedIds(chosenIds)
          }}
        />
      )}
      {group && (
        <SelectTeammate requestedShift={group} onSubmit={choose} onClose={() => setGroup(undefined)} />
      )}
    </ScreenProvider>
  )
})
