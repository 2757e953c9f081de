/*
 * Puts a date picker and the slots of the chosen day below whatever describes the space. It keeps
 * no state: the day, the slots and the selection live in the hook result that the screen hands in.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { ListSkeleton } from '@/orlim/molecules/ListSkeleton'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Form } from '@/orlim/organisms/formKit/Form'

import type { useGetWorkSpaceSlots } from './useGetWorkSpaceSlots'
import { WorkSpaceSlots } from './WorkSpaceSlots'

interface SlotFormProps {
  /** What is booked. */
  children: ReactNode
  slots: ReturnType<typeof useGetWorkSpaceSlots>
  /**
   * Locks the date and puts the skeleton in place of the slots while a booking is being sent.
   */
  isBusy?: boolean
}

/** The day and the hours of a booking. */
export function SlotForm({ children, slots, isBusy = false }: SlotFormProps) {
  const { t } = useTranslation()
  // Waiting goes before failure, so an old failure isn't shown during a new load. The slots get
  // the whole hook result spread as props, so its field names have to match theirs.
  const renderSlots = () => {
    if (isBusy || slots.loadingWorkSpaceSlots) return <ListSkeleton start="icon" rows={5} />
    if (slots.hasFailed) return <LoadFailure icon="place" onRetry={slots.refresh} />
    return <WorkSpaceSlots {...slots} />
  }
  return (
    <View style={styles.form}>
      {children}
      <Form>
        <Form.DatePicker
          label={t('screens.spaces.spacesFilters.form.date')}
          value={slots.date}
          onChange={slots.setDate}
          readonly={isBusy}
        />
      </Form>
      {renderSlots()}
    </View>
  )
}

const styles = StyleSheet.create({ form: { flexGrow: 1, gap: dimensions.s16 } })
