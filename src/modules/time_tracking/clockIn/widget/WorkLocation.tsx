/*
 * Shows where the next clock-in will be and opens the screen to change it. The kind of place comes
 * from the person's choice, else the last shift, else the office; the workplace itself comes from
 * `useWorkplaceId`. Where neither can be told, the row invites people to choose.
 */
import { observer } from 'mobx-react-lite'

import { type Translate, useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { getLocationById, type LocationModel } from '@/data/context'
import { WorkLocationTypes } from '@/data/stores/attendance'

import { useHomeParams } from '../../records/homeParams'
import { type PlacedShift, useWorkplaceId } from './chosenPlace'
import { SelectorRow } from './SelectorRow'

const { OFFICE, WORK_FROM_HOME, BUSINESS_TRIP } = WorkLocationTypes

/**
 * Only the three known types have a translation; any other gives empty text rather than a made-up
 * key.
 */
function labelOf(t: Translate, type: string) {
  switch (type) {
    case OFFICE:
    case WORK_FROM_HOME:
    case BUSINESS_TRIP:
      return t(`screens.home.clock_in.work_location.types.${type}`)
    default:
      return ''
  }
}

interface WorkLocationProps {
  lastWorkingShift?: PlacedShift
  isPlaceLost: boolean
  hasGeolocationEnabled: boolean
  hasWorkLocation: boolean
  locations: readonly LocationModel[]
}

/** Where the next clock-in is going to be. */
export const WorkLocation = observer(function WorkLocation({
  lastWorkingShift,
  isPlaceLost,
  hasWorkLocation,
  locations,
}: WorkLocationProps) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const params = useHomeParams()
  const selectedWorkplace = useWorkplaceId({ lastWorkingShift, isPlaceLost, locations })

  // When the place was lost, the office is assumed only where work locations are off and a
  // workplace is still known, for example because there is just one location.
  const isOfficeAGuess = isPlaceLost && (hasWorkLocation || !selectedWorkplace)
  const usualType = isOfficeAGuess ? undefined : OFFICE
  const type = params.workLocationType || lastWorkingShift?.locationType || usualType
  // The id is kept as text, so it is turned into a number for the lookup. Away from the office no
  // workplace is looked up, and the type's label shows.
  const workplace =
    type === OFFICE && selectedWorkplace ? getLocationById(Number(selectedWorkplace)) : undefined

  const handlePress = () => {
    // The values on show come after `params`, so the next screen starts from what the row says.
    const choice = { ...params, selectedWorkLocationType: type, selectedWorkplace }
    if (hasWorkLocation) {
      navigation.navigate(ROUTES.homeClockInWorkLocationTypes, { ...choice, showWorkPlace: true })
    } else {
      navigation.navigate(ROUTES.clockInBaseScreenFormWorkplaces, choice)
    }
  }

  return (
    <SelectorRow
      title={t('screens.home.clock_in.work_location.title')}
      choice={type ? (workplace?.name ?? labelOf(t, type)) : t('common.choose')}
      onPress={handlePress}
    />
  )
})
