import { createNativeStackNavigator } from 'expo-router/native-stack'

import { type TranslationKey, useTranslation } from '@/core/i18n'
import type { ScreenName, Screens } from '@/core/navigation'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'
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

interface Placeholder extends Emptiness {
  titleKey: TranslationKey
  /** The screens that links open in this tab. */
  screens: readonly [ScreenName, ...ScreenName[]]
}

/** The same for the root of a tab whose feature is still to come. */
export function placeholderStack({ screens, titleKey, ...emptiness }: Placeholder) {
  const Stack = createNativeStackNavigator<Screens>()
  const EmptyTab = placeholderScreen(titleKey, emptiness)
  return function PlaceholderStack() {
    return (
      <Stack.Navigator screenOptions={headerlessScreenOptions}>
        {screens.map(name => (
          <Stack.Screen key={name} name={name} component={EmptyTab} />
        ))}
      </Stack.Navigator>
    )
  }
}
