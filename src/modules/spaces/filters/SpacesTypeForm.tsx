/*
 * Offers the fixed list of space types that the app knows, and returns to the filters as soon as
 * one is picked. The choice is stored in the shared filter before the screen closes.
 */
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { Picker } from '@/orlim/organisms/Picker'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { useSpacesFilter } from '../records/SpacesFilterProvider'
import { spaceTypes, workSpaceTypeBackLabel } from '../records/spaceTypes'

export default function SpacesTypeForm() {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const { currentTypeValue, onChangeType } = useSpacesFilter()
  const handleChange = (type: string | null) => {
    // The provider's default for a missing type applies to undefined only. A null would pass it by
    // and be stored as the type.
    onChangeType(type ?? undefined)
    navigation.popTo(ROUTES.spacesFilters)
  }
  return (
    <ScreenProvider title={t('screens.spaces.spacesFilters.form.type')}>
      <Screen withScroll={false}>
        <Picker<string>
          items={spaceTypes.map(value => ({ value, label: t(workSpaceTypeBackLabel(value)) }))}
          selectedValues={currentTypeValue}
          onValueChange={handleChange}
        />
      </Screen>
    </ScreenProvider>
  )
}
