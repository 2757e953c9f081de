import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useStackNavigation } from '@/core/navigation'
import { useActionSheet } from '@/orlim/organisms/ActionSheetProvider'

import { useSpacesFilter } from '../records/SpacesFilterProvider'
import { bookingActionLabel } from '../records/spaceTypes'

/** Begins a booking: asks what kind of space it shall be, where the company has more than one. */
export function useSpacesActionSheet(workSpaces: readonly { workSpaceTypeValue: string | null }[]) {
  const { t } = useTranslation()
  const navigation = useStackNavigation()
  const { onStartSearch } = useSpacesFilter()
  const showOptions = useActionSheet()

  const openList = (type: string) => {
    onStartSearch(type)
    navigation.navigate(ROUTES.spacesList)
  }

  return () => {
    log(logEvents.spaces.add_booking)
    const types = new Set(workSpaces.flatMap(({ workSpaceTypeValue }) => workSpaceTypeValue || []))
    const [onlyType] = types
    if (types.size === 1 && onlyType) return openList(onlyType)

    // Types that the app doesn't know are searched for together, and so offered once.
    const typesByLabel = new Map<string, string>()
    for (const type of types) {
      const label = t(bookingActionLabel(type))
      if (!typesByLabel.has(label)) typesByLabel.set(label, type)
    }
    showOptions({
      options: [
        ...[...typesByLabel].map(([label, type]) => ({
          label,
          onPress: () => {
            log(logEvents.spaces.add_type_of_space, { type })
            openList(type)
          },
        })),
        { label: t('screens.spaces.action_sheet.dismiss') },
      ],
    })
  }
}
