import { type TranslationKey, useTranslation } from '@/core/i18n'
import type { BlankSlateProps } from '@/orlim/molecules/BlankSlate'

import { Screen } from './screen/Screen'
import { ScreenProvider } from './screen/ScreenProvider'

interface Emptiness {
  icon: BlankSlateProps['icon']
  emptyTitleKey: TranslationKey
  emptyDescriptionKey: TranslationKey
}

/** Stands where a screen is still to come: its title, and that there is nothing in it, where that may be said. */
export const placeholderScreen = (titleKey: TranslationKey, emptiness?: Emptiness) =>
  function PlaceholderScreen() {
    const { t } = useTranslation()
    const blankSlate = emptiness && {
      isBlank: true,
      icon: emptiness.icon,
      title: t(emptiness.emptyTitleKey),
      description: t(emptiness.emptyDescriptionKey),
    }
    return (
      <ScreenProvider title={t(titleKey)} blankSlate={blankSlate}>
        <Screen />
      </ScreenProvider>
    )
  }
