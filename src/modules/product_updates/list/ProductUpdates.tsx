/*
 * Shows the product articles as a list of cards that can be narrowed to one part of the product.
 * The chosen part lives in a single piece of state: the filter bar sets it through chooseTab, the
 * query takes it as a variable, and the list receives it as narrowedBy. Pressing a card opens the
 * article under its slug, which is encoded because it becomes part of a path.
 */
import { useRouter } from 'expo-router'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { Skeleton } from '@/orlim/atoms/Skeleton'
import { PressableCard } from '@/orlim/cards/PressableCard'
import { spacing } from '@/orlim/foundations/tokens'
import { LongList } from '@/orlim/organisms/LongList'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { ProductUpdate } from '../components/ProductUpdate'
import { useProductUpdates } from '../records/useProductUpdates'
import { useTabs } from './useTabs'

/** What is new in the product, also for one part of it alone. */
export default function ProductUpdates() {
  const { t } = useTranslation()
  const router = useRouter()
  const [moduleIdentifier, setModuleIdentifier] = useState<string>()
  const { tabs, loadingTabs } = useTabs()
  // Without a chosen part the hook gets undefined and falls back to its empty default, so the
  // request carries the locale alone.
  const { updates, loading, refresh, refreshing, nextPage } = useProductUpdates(
    moduleIdentifier ? { moduleIdentifier } : undefined,
  )
  // The empty dependency list logs one visit per mount, not one per change of filter.
  useEffect(() => void log(logEvents.productUpdates.visitList, { from_mobile: true }), [])

  // Only the first active filter counts. An empty list gives undefined, which logs nothing and
  // brings back the articles about everything.
  const chooseTab = ([value]: string[]) => {
    if (value) log(logEvents.productUpdates.pressTab, { module_slug: value, from_mobile: true })
    setModuleIdentifier(value)
  }

  return (
    <ScreenProvider
      title={t('common.news')}
      filters={tabs.map(({ title, value }) => ({ section: '', value, label: title }))}
      activeFilters={moduleIdentifier ? [moduleIdentifier] : []}
      onActiveFiltersChange={chooseTab}
    >
      <Screen withScroll={false}>
        <LongList
          areCards
          items={updates}
          narrowedBy={moduleIdentifier}
          renderItem={({ item: update }) => (
            <PressableCard
              title={update.title}
              image={update.thumbnail ?? undefined}
              onPress={() => router.push(`/discover/product-updates/${encodeURIComponent(update.slug)}`)}
            >
              <ProductUpdate productUpdate={update} />
            </PressableCard>
          )}
          isLoading={loading || (loadingTabs && updates.length === 0)}
          skeleton={<CardsSkeleton />}
          onRefresh={refresh}
          isRefreshing={refreshing}
          nextPage={nextPage}
        />
      </Screen>
    </ScreenProvider>
  )
}

/**
 * The list counts as loading while the articles load, and also while the tabs load and there is no
 * article yet.
 */
const CardsSkeleton = () => (
  <View style={styles.skeleton}>
    {[1, 2].map(card => (
      <Skeleton key={card} shape="rect" height={360} />
    ))}
  </View>
)

const styles = StyleSheet.create({ skeleton: { gap: spacing.md } })
