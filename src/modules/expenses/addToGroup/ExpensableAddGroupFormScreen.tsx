/*
 * Joins the list of draft groups with the state of the choice and shows both as one form.
 * useGroups supplies the list with its loading and failure, useGroupChoice holds what was picked
 * and submits it, and FormContent draws the fields. The header button and the form work on the
 * same choice object, which is why it is created here and passed down.
 */
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { useGroups } from '../records/groups'
import { FormContent } from './FormContent'
import { useGroupChoice } from './useGroupChoice'

/** Puts one expense into a group that was not handed in yet, or into a new one. */
export default function ExpensableAddGroupFormScreen() {
  const { t } = useTranslation()
  const { groups, loading, hasFailed, retry } = useGroups({
    byStatus: 'draft',
    includeDrafts: true,
    isAskedAnew: true, // groups come and go on other screens, which tell only the lists that can be seen
  })
  // Waiting for the list and submitting share one loading state, and the button is disabled during
  // both. If the list fails, the button disappears and the form gives way to a retry, so nothing
  // can be submitted from there.
  const choice = useGroupChoice()
  const isLoading = loading || choice.isSubmitting

  return (
    <ScreenProvider
      title={t('screens.expenses_group.add_to_group.header')}
      ctaTitle={t('screens.expenses_group.add_to_group.header')}
      ctaIcon="folder"
      ctaEnabled={!isLoading}
      showCTA={!hasFailed}
      onPressCTA={choice.submit}
    >
      <Screen loading={isLoading}>
        {hasFailed ? (
          <LoadFailure onRetry={retry} />
        ) : (
          <View style={styles.form}>
            <View style={styles.heading}>
              <TextComponent accessibilityRole="header" fontSize="20" fontWeight="semibold">
                {t('screens.expenses_group.add_to_group.title')}
              </TextComponent>
              <TextComponent fontSize="16" color="grey800">
                {t('screens.expenses_group.add_to_group.description')}
              </TextComponent>
            </View>
            <FormContent groups={groups} choice={choice} />
          </View>
        )}
      </Screen>
    </ScreenProvider>
  )
}

const styles = StyleSheet.create({
  form: { gap: dimensions.s24 },
  heading: { gap: dimensions.s8 },
})
