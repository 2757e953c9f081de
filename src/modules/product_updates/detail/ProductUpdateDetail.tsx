/*
 * Shows one product update in full, found by the slug in the route. The data hook supplies the
 * article, the state of loading and whether the offer may be shown; the screen draws from that and
 * logs the visit. The floating button and the sheet are tied together by one flag held here:
 * pressing the button sets it, and the sheet's closing clears it.
 */
import { useLocalSearchParams } from 'expo-router'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { log, logEvents } from '@/core/analytics'
import { useTranslation } from '@/core/i18n'
import { Image } from '@/orlim/atoms/Image'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { spacing } from '@/orlim/foundations/tokens'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { Screen } from '@/orlim/templates/screen/Screen'
import { ScreenProvider } from '@/orlim/templates/screen/ScreenProvider'

import { ProductUpdate } from '../components/ProductUpdate'
import { UpsellSheet } from './UpsellSheet'
import { useData } from './useData'

/** One article of the product's news. Companies without the add-on that it presents can ask for it. */
export default observer(function ProductUpdateDetail() {
  const { t } = useTranslation()
  const { slug } = useLocalSearchParams<{ slug: string }>()
  const { productUpdate, canSeeUpsell, loading, hasFailed, retry } = useData(slug)
  // Has to go back to false when the sheet closes. If it stayed true, the next press would change
  // nothing and the sheet wouldn't open again.
  const [isBottomSheetOpen, setIsBottomSheetOpen] = useState(false)

  // Waits for the article, so a visit that finds none isn't logged. It depends on the article and
  // not on the route, and a different article object logs again.
  useEffect(() => {
    if (!productUpdate) return
    log(logEvents.productUpdates.visitDetail, { from_mobile: true, slug: productUpdate.slug })
  }, [productUpdate])

  // Without a title for the button there is no offer to press, yet the sheet is mounted as soon as
  // there is an article. Failure and article don't exclude each other here: with both, the notice
  // stands above the text.
  return (
    <ScreenProvider
      title={productUpdate?.title}
      removeSpacing
      ctaTitle={canSeeUpsell ? t('product_updates.detail_page.floating_cta.label') : undefined}
      onPressCTA={() => setIsBottomSheetOpen(true)}
    >
      <Screen isWhite loading={loading}>
        {hasFailed && <LoadFailure onRetry={() => void retry()} />}
        {productUpdate && (
          <View style={styles.article}>
            {productUpdate.thumbnail && (
              <Image
                source={{ uri: productUpdate.thumbnail.src }}
                style={[styles.picture, { aspectRatio: productUpdate.thumbnail.aspectRatio }]}
              />
            )}
            <View style={styles.content}>
              <TextComponent fontSize="24" fontWeight="semibold">
                {productUpdate.title}
              </TextComponent>
              <ProductUpdate productUpdate={productUpdate} showAuthor showLongDescription />
            </View>
          </View>
        )}
      </Screen>
      {productUpdate && (
        <UpsellSheet
          productUpdate={productUpdate}
          isOpen={isBottomSheetOpen}
          onClose={() => setIsBottomSheetOpen(false)}
        />
      )}
    </ScreenProvider>
  )
})

/**
 * The picture gets its height from the width and the thumbnail's ratio: 720 wide at a ratio of 1.5
 * makes it 480 high.
 */
const styles = StyleSheet.create({
  // Longer lines are hard to read: at a desk the article stays a column.
  article: { width: '100%', maxWidth: 720, alignSelf: 'center' },
  picture: { width: '100%' },
  content: { gap: spacing.xs, padding: spacing.md },
})
