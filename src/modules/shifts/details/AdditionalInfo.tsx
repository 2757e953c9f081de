/*
 * Lists the further details of a shift under headings, leaving out whatever the shift lacks. Swap
 * and breaks have components of their own, while location, address, work area and notes share the
 * small Entry at the end. The only action here is opening the address in a map.
 */
import { observer } from 'mobx-react-lite'
import type { PropsWithChildren } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { deviceConsole } from '@/core/logging'
import type { PlannedShiftModel } from '@/data/stores/planning'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { Touchable } from '@/orlim/atoms/Touchable'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { VectorIcon } from '@/orlim/icons/VectorIcon'
import { linking } from '@/platform/linking'

import { Breaks } from './Breaks'
import { Heading } from './Heading'
import { LinkedText } from './LinkedText'
import { SwapShift } from './swap/SwapShift'

interface AdditionalInfoProps {
  shift: PlannedShiftModel
  /**
   * Without the feature a pending swap stays hidden, even if the shift has one.
   */
  hasSwappingShiftsFeature: boolean
}

/** What else is known of a shift: its swap, breaks, workplace and comment, as far as there are any. */
export const AdditionalInfo = observer(function AdditionalInfo({
  shift,
  hasSwappingShiftsFeature,
}: AdditionalInfoProps) {
  const { t } = useTranslation()
  const { pendingSwapShifts, plannedBreaks, location, workArea, notes } = shift
  // Undefined without a location. Name and address are checked separately below, so one entry can
  // appear without the other.
  const address = location?.fullAddress

  // When the map can't be opened, openMap answers with a falsy value; that is only logged, and the
  // user sees no message.
  const openMap = async (place: string) => {
    if (!(await linking.openMap(place))) deviceConsole.log('An error occurred')
  }

  // SwapShift gets ids, not models. Breaks gets the employee's time zone along with the list,
  // because the hours of a break are formatted for that zone and not for the device's.
  return (
    <>
      {hasSwappingShiftsFeature && pendingSwapShifts.length > 0 && (
        <SwapShift swapShiftsIds={pendingSwapShifts.map(({ id }) => id)} />
      )}
      {plannedBreaks.length > 0 && (
        <Breaks plannedBreaks={plannedBreaks.models} timezone={shift.employeeTimeZoneWithDefault} />
      )}
      {shift.hasLocation && (
        <Entry heading={t('screens.shifts.details.location')}>
          <TextComponent fontSize="16">{location?.name}</TextComponent>
        </Entry>
      )}
      {!!address && (
        <Entry heading={t('screens.shifts.details.location_address')}>
          <Touchable accessibilityRole="link" style={styles.address} onPress={() => void openMap(address)}>
            <TextComponent fontSize="16" style={styles.text}>
              {address}
            </TextComponent>
            <VectorIcon icon="external-link" size="small" color="grey1000" />
          </Touchable>
        </Entry>
      )}
      {workArea && (
        <Entry heading={t('screens.shifts.details.work_area')}>
          <TextComponent fontSize="16">{workArea.name}</TextComponent>
        </Entry>
      )}
      {!!notes && (
        <Entry heading={t('screens.shifts.details.notes')}>
          <LinkedText>{notes}</LinkedText>
        </Entry>
      )}
    </>
  )
})

/**
 * Keeps a heading close to its content. The fragment above adds no spacing between entries, so
 * that is up to whoever renders it.
 */
const Entry = ({ heading, children }: PropsWithChildren<{ heading: string }>) => (
  <View style={styles.entry}>
    <Heading>{heading}</Heading>
    {children}
  </View>
)

/**
 * Shrinking lets a long address wrap instead of pushing the icon out of the row.
 */
const styles = StyleSheet.create({
  entry: { gap: dimensions.s4 },
  address: { flexDirection: 'row', alignItems: 'center', gap: dimensions.s8 },
  text: { flexShrink: 1 },
})
