/*
 * Lets a person mark a language and save it. `current` comes from the locale of the access,
 * `locale` is the choice on the screen, and the button works only while the two differ. Saving
 * goes through `useNewStart` to `changeLanguage`, which has the platform keep the choice and then
 * begins the app anew, so nothing here has to switch the texts.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useSingleRun } from '@/core/hooks'
import { names, useTranslation } from '@/core/i18n'
import { useAccessActions, useCurrentAccessId, useCurrentAccessLocale } from '@/data/context'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { columnStyle, screenDimens, spacing } from '@/orlim/foundations/tokens'
import { TokenIcon } from '@/orlim/icons/TokenIcon'
import { SelectableList } from '@/orlim/organisms/SelectableList'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { useNewStart } from '../records/useNewStart'
import { changeLanguage } from './changeLanguage'
import { findBestLanguageMatch, languageKeys } from './findBestLanguageMatch'

const titles = new Map(Object.entries(names))
/**
 * The keys on this screen come from the same `names`, so the fallback only settles that a Map may
 * answer undefined.
 */
const titleOf = (key: string) => titles.get(key) ?? key

export default function Languages() {
  const { t } = useTranslation()
  const beginAnew = useNewStart()
  const { updateAccess } = useAccessActions(useCurrentAccessId({ cacheOnly: true }))
  // The locale of the access needn't be a key of the list: 'de-AT' marks 'de'. Choosing 'de' then
  // counts as no change, and the button stays off.
  const current = findBestLanguageMatch(languageKeys, useCurrentAccessLocale({ cacheOnly: true }))
  // `current` is only the starting value; from then on the mark follows the presses.
  const [locale, setLocale] = useState(current)
  const { isBusy: isSaving, run } = useSingleRun()
  useEffect(() => void log(logEvents.settings.language), [])

  // `useNewStart` turns a failure into a toast instead of throwing, so the choice stays marked and
  // can be saved again.
  const save = () => beginAnew('Changing the language', () => changeLanguage({ updateAccess, locale }))
  return (
    <ScreenProvider
      title={t('screens.settings.language.title')}
      ctaTitle={t('screens.settings.language.cta_save_changes')}
      ctaEnabled={locale !== current && !isSaving}
      onPressCTA={() => void run(save)}
    >
      <Screen withScroll={false}>
        <View style={styles.body}>
          <SelectableList items={languageKeys} itemTitle={titleOf} selected={locale} onSelected={setLocale} />
          <View style={styles.warning}>
            <TokenIcon name="info-circle" size="s20" color="grey800" />
            <TextComponent color="grey800" numberOfLines={2} style={styles.text}>
              {t('screens.settings.language.restart_warning')}
            </TextComponent>
          </View>
        </View>
      </Screen>
    </ScreenProvider>
  )
}

/**
 * `flexShrink` makes the warning wrap beside its icon: in React Native a text in a row doesn't
 * shrink by default and could run past the edge.
 */
const styles = StyleSheet.create({
  body: {
    ...columnStyle,
    flex: 1,
    gap: spacing.md,
    paddingHorizontal: screenDimens.horizontalSpacing,
    paddingBottom: spacing.xl, // the button's shade begins above it
  },
  warning: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  text: { flexShrink: 1 },
})
