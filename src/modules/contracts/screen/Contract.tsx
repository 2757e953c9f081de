/*
 * Lays out the contract screen from what useData returns: a header, a line saying "none" if there
 * is no contract, and the cards. A failed load replaces all of that, while an incomplete one keeps
 * the cards and adds a failure notice with a retry below them.
 */
import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { spacing } from '@/orlim/foundations/tokens'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { Header } from './Header'
import { InfoCard } from './InfoCard'
import { useData } from './useData'

/** What the signed-in person has agreed with the company, to read. */
export const Contract = observer(function Contract() {
  const { t } = useTranslation()
  // The cards are drawn whether or not there is a contract, so the list alone decides what
  // appears. Their titles serve as React keys, so no two may be the same.
  const { cards, effectiveSince, hasContract, hasFailed, isIncomplete, ...data } = useData()
  // The empty list logs once per mount and not on every render. Void discards the result of log,
  // as an effect may return nothing but a cleanup function.
  useEffect(() => void log(logEvents.settings.contract), [])

  return (
    <ScreenProvider title={t('contracts.header_title')}>
      <Screen loading={data.showLoader} onRefresh={data.refresh} isRefreshing={data.refreshing}>
        {hasFailed ? (
          <LoadFailure onRetry={data.retry} />
        ) : (
          <View style={styles.content}>
            <Header title={t('contracts.title')} effectiveSince={effectiveSince} />
            {!hasContract && (
              <TextComponent fontSize="16" color="grey800" textAlign="center">
                {t('common.none')}
              </TextComponent>
            )}
            {cards.map(card => (
              <InfoCard key={card.title} {...card} />
            ))}
            {isIncomplete && <LoadFailure isPart onRetry={data.retry} />}
          </View>
        )}
      </Screen>
    </ScreenProvider>
  )
})

const styles = StyleSheet.create({ content: { gap: spacing.xl } })
