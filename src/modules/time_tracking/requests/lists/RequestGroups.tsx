/*
 * Splits a collection of requests into cards by status and leaves the look of a single request to
 * the caller. The table of groups ties each status to the method that reads it and to its colours;
 * those colours are handed to renderCard, so that the tag in a row matches its group.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { ListCard } from '@/orlim/atoms/ListCard'
import { type ColorName, dimensions } from '@/orlim/foundations/classicTheme'

/** The colours of a status. */
export interface GroupColors {
  color: ColorName
  colorDot: ColorName
}

/**
 * Any collection with these three methods will do, which lets edit requests and overtime share the
 * groups.
 */
interface Requests<Request> {
  withPendingStatus: () => Request[]
  withApprovedStatus: () => Request[]
  withRejectedStatus: () => Request[]
}

/**
 * The order here is the order on the screen. The constant types keep each read as the exact name
 * of a method, without which the call by name would not type-check.
 */
const GROUPS = [
  { status: 'pending', read: 'withPendingStatus', color: 'champagne100', colorDot: 'champagne200' },
  { status: 'approved', read: 'withApprovedStatus', color: 'viridian200', colorDot: 'viridian600' },
  { status: 'rejected', read: 'withRejectedStatus', color: 'radical200', colorDot: 'radical600' },
] as const

interface RequestGroupsProps<Request> {
  requests: Requests<Request>
  renderCard: (request: Request, colors: GroupColors) => ReactNode
}

/**
 * Generic, so that renderCard gets the same type that the collection holds. The type of observer
 * drops that parameter, hence the cast on the export.
 */
function PlainRequestGroups<Request>({ requests, renderCard }: RequestGroupsProps<Request>) {
  const { t } = useTranslation()
  return (
    <View style={styles.groups}>
      {GROUPS.map(({ status, read, ...colors }) => (
        <ListCard
          key={status}
          header={t(`screens.clock_in.overtime_request.${status}_requests`)}
          items={requests[read]()}
          renderItem={({ item }) => renderCard(item, colors)}
        />
      ))}
    </View>
  )
}

/** Requests by what became of them; those that wait come first. */
export const RequestGroups = observer(PlainRequestGroups) as typeof PlainRequestGroups

const styles = StyleSheet.create({ groups: { gap: dimensions.s16 } })
