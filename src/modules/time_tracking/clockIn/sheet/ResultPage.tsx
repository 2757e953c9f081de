/*
 * Puts the page of a result together: texts, then a map, then the buttons that the caller passes
 * as children. `ResultProps` is what both kinds of page take; they pass on `finding` and
 * `permission` and keep the press handler for their own `ConfirmButton`. The workplace and the
 * waiting action are read from the store instead, which is why the parts that need them are
 * observers.
 */
import type { PropsWithChildren } from 'react'
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import type { LocationPermissionResponse } from '@/core/permissions'
import { Button } from '@/orlim/atoms/Button'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { linking } from '@/platform/linking'

import { hasCoordinates } from '../position/distance'
import { useMapSize } from '../position/MapFrame'
import { WorkplacePositionMap } from '../position/WorkplacePositionMap'
import { geolocatedClockInStore } from '../actions/geolocatedClockInStore'
import { SheetTexts } from './SheetTexts'
import type { Finding } from './useFinding'

export interface ResultProps {
  finding: Finding
  permission: LocationPermissionResponse | null
  handlePrimaryCtaPress: () => void
}

/** The position beside the workplace. */
const PositionMap = observer(function PositionMap({ position }: Pick<Finding, 'position'>) {
  const { workplace } = geolocatedClockInStore()
  // Without a position there is no map, but the page still keeps its room.
  if (!position) return null
  // A missing accuracy goes to the map as 0, and so does a missing radius of the workplace.
  const { latitude, longitude, accuracy } = position.coords
  return (
    <WorkplacePositionMap
      lockLocation
      employeeCoordsWithAccuracy={{ latitude, longitude, accuracy: accuracy ?? 0 }}
      workplaceCoordsWithAccuracy={
        hasCoordinates(workplace)
          ? { latitude: workplace.latitude, longitude: workplace.longitude, radius: workplace.radius ?? 0 }
          : undefined
      }
      workplaceName={workplace?.name}
    />
  )
})

interface ConfirmButtonProps {
  enabled: boolean
  onPress: () => void
}

/**
 * Names the action that waits. While `performingAction` is set the button is off, whatever
 * `enabled` says.
 */
export const ConfirmButton = observer(function ConfirmButton({ enabled, onPress }: ConfirmButtonProps) {
  const { t } = useTranslation()
  const { clockAction, performingAction } = geolocatedClockInStore()
  // A forgotten clock-out shares the text of a plain one: `forgot_clock_out` gives
  // `action_clock_out`.
  const waiting = clockAction === 'forgot_clock_out' ? 'clock_out' : clockAction
  return (
    <Button
      fullWidth
      title={t(`screens.home.clock_in.geolocation.action_${waiting}`)}
      enabled={enabled && !performingAction}
      onPress={onPress}
    />
  )
})

/**
 * `ResultPage` adds this when precise location is known to be off, so it doesn't show while the
 * permission is still null.
 */
function PreciseLocationButton() {
  const { t } = useTranslation()
  return (
    <Button
      fullWidth
      variant="transparent"
      title={t('screens.home.clock_in.geolocation.precision_off.cta')}
      onPress={() => void linking.openSettings()}
    />
  )
}

interface ResultPageProps extends Pick<ResultProps, 'finding' | 'permission'> {
  title: string
  description: string
}

/** Says where somebody seems to be, with the buttons that this leaves them. */
export function ResultPage({
  title,
  description,
  finding: { position },
  permission,
  children,
}: PropsWithChildren<ResultPageProps>) {
  // The room for the map is at least its own height plus twice `s48`, which leaves a margin above
  // and below the centred map.
  const { height } = useMapSize()
  return (
    <View style={styles.page}>
      <View style={styles.texts}>
        <SheetTexts title={title} description={description} />
      </View>
      <View pointerEvents="none" style={[styles.map, { minHeight: height + 2 * dimensions.s48 }]}>
        <PositionMap position={position} />
      </View>
      <View style={styles.buttons}>
        {children}
        {permission?.precisionGranted === false && <PreciseLocationButton />}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    justifyContent: 'space-evenly',
    paddingHorizontal: dimensions.s24,
    paddingBottom: dimensions.s16,
  },
  texts: { gap: dimensions.s8 },
  map: { alignItems: 'center', justifyContent: 'center' },
  buttons: { gap: dimensions.s16 },
})
