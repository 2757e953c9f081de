/*
 * Lets somebody pick one location, or none, and returns to the filters with the first choice. The
 * choice goes through the shared filter, not through route parameters, so the filter screen reads
 * it from there.
 */
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { useLocations } from '@/data/context'
import { Picker } from '@/orlim/organisms/Picker'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { useSpacesFilter } from '../records/SpacesFilterProvider'
import { toLocationValue } from '../records/spaceSearch'

export default function SpacesLocationForm() {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const { locations } = useLocations()
  // A list with one value at most, as the picker expects a list of what is selected.
  const { currentLocationValue, onChangeLocation } = useSpacesFilter()
  // Null stands for no location. The provider accepts it and stores its own value for that.
  const handleChange = (location: string | null) => {
    onChangeLocation(location)
    navigation.popTo(ROUTES.spacesFilters)
  }
  return (
    <ScreenProvider title={t('screens.spaces.spacesFilters.form.location')}>
      <Screen withScroll={false}>
        <Picker
          items={locations.map(location => ({ value: toLocationValue(location), label: location.name }))}
          selectedValues={currentLocationValue}
          onValueChange={handleChange}
          noneLabel={t('screens.spaces.spacesFilters.form.location_none')}
        />
      </Screen>
    </ScreenProvider>
  )
}
