import { createNativeStackNavigator } from 'expo-router/native-stack'

import { type TranslationKey, useTranslation } from '@/core/i18n'
import type { ScreenName, Screens } from '@/core/navigation'
import { headerlessScreenOptions } from '@/orlim/foundations/headerHeights'
import type { BlankSlateProps } from '@/orlim/molecules/BlankSlate'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

interface Placeholder {
  titleKey: TranslationKey
  emptyTitleKey: TranslationKey
  emptyDescriptionKey: TranslationKey
  icon: BlankSlateProps['icon']
  /** The screens that links open in this tab. */
  screens: readonly [ScreenName, ...ScreenName[]]
}

/** The root of a tab whose feature is still to come: its title, and that there is nothing in it yet. */
export function placeholderStack({ screens, icon, ...keys }: Placeholder) {
  const Stack = createNativeStackNavigator<Screens>()

  function EmptyTab() {
    const { t } = useTranslation()
    return (
      <ScreenProvider
        title={t(keys.titleKey)}
        blankSlate={{
          isBlank: true,
          icon,
          title: t(keys.emptyTitleKey),
          description: t(keys.emptyDescriptionKey),
        }}
      >
        <Screen />
      </ScreenProvider>
    )
  }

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
