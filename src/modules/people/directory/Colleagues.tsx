/*
 * Draws the list of colleagues for the filter variables it is given, with the viewer's own card on
 * top if asked for. useEmployees brings the pages, and LongList gets the rows, skeleton, empty
 * text and refresh. While isUnknown, the query is skipped and the list is told that it has failed;
 * isHeldBack hides even known rows behind the skeleton.
 */
import { useCallback, useMemo } from 'react'
import { View } from 'react-native'

import { useRefreshing } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { useCurrentEmployeeId } from '@/data/context'
import { CenteredMessage } from '@/orlim/atoms/CenteredMessage'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { ListSkeleton } from '@/orlim/molecules/ListSkeleton'
import { LongList } from '@/orlim/organisms/LongList'

import type { EmployeeListItemModel } from '../records/employees/EmployeeListItemModel'
import { useEmployees } from '../records/employees/useEmployees'
import { CurrentEmployeeCard } from './CurrentEmployeeCard'
import { OtherEmployee } from './OtherEmployee'
import type { Listed } from './useDirectoryFilter'

/**
 * Made once outside the component, like the two elements below, so a new draw doesn't hand the
 * list a new function.
 */
const renderEmployee = ({ item: { id, fullName, avatar } }: { item: EmployeeListItemModel }) => (
  <OtherEmployee id={id} fullName={fullName} avatar={avatar} />
)
const currentEmployeeCard = <CurrentEmployeeCard />
const currentEmployeeSkeleton = (
  <View style={{ marginBottom: dimensions.s16 }}>
    <ListSkeleton hasSubtitle start="avatar" rows={1} />
  </View>
)

interface ColleaguesProps extends Listed {
  /** Shows the skeleton, whatever is known already. */
  isHeldBack: boolean
}

/** The list stands apart from header and filters, which would be drawn anew with every page that comes. */
export function Colleagues({
  variables,
  isUnknown,
  isWaiting,
  refetchAbsentEmployees,
  showCurrentEmployee,
  narrowedBy,
  isHeldBack,
}: ColleaguesProps) {
  const { t } = useTranslation()
  const { employees, loading, refresh, nextPage } = useEmployees(variables, { skip: isUnknown })
  // While isUnknown, false stands in for the refresh and Promise.all passes it through, so pulling
  // reloads just the absent employees.
  const reload = useCallback(
    () => Promise.all([!isUnknown && refresh(), refetchAbsentEmployees()]),
    [isUnknown, refresh, refetchAbsentEmployees],
  )
  const { isRefreshing, onRefresh } = useRefreshing(reload)

  const currentId = useCurrentEmployeeId()
  // The viewer has a card above, so their row is taken out of the list, or they would appear
  // twice. Without that card the list stays whole.
  const employeesToShow = useMemo(
    () => (showCurrentEmployee ? employees.filter(({ id }) => id !== currentId) : employees),
    [showCurrentEmployee, employees, currentId],
  )
  return (
    <LongList
      items={isHeldBack ? [] : employeesToShow}
      narrowedBy={narrowedBy}
      renderItem={renderEmployee}
      top={showCurrentEmployee && !isHeldBack ? currentEmployeeCard : undefined}
      isLoading={loading || isWaiting || isHeldBack}
      skeleton={
        <>
          {showCurrentEmployee && isHeldBack && currentEmployeeSkeleton}
          <ListSkeleton start="avatar" rows={16} />
        </>
      }
      empty={showCurrentEmployee ? undefined : <CenteredMessage content={t('employees_filter.no_results')} />}
      hasFailed={isUnknown}
      onRefresh={onRefresh}
      isRefreshing={isRefreshing}
      nextPage={nextPage}
    />
  )
}
