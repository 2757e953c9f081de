/*
 * Announces the product news, logs that it was viewed, and leads to the news by way of the
 * settings tab.
 */
import { useRouter } from 'expo-router'
import { useEffect } from 'react'

import { log, logEvents } from '@/core/analytics'
import { ProductNews } from '@/orlim/illustrations/ProductNews'

import { FeatureAnnouncement } from './FeatureAnnouncement'
import { openTab } from './openTab'
import { setProductUpdatesAnnouncementAsSeen } from './seen'

export default function ProductUpdatesAnnouncement() {
  const router = useRouter()
  // The void makes the effect return nothing, as React would take a returned value for a cleanup;
  // the empty list logs one view per mount.
  useEffect(() => void log(logEvents.productUpdates.viewAnnouncement), [])

  // The way back from the news leads to the settings, where people find them again.
  const showNews = () => {
    // This has to come first: it pops back to the tabs, and would take the news away again if it
    // ran after the navigation. Without a settings tab it does nothing, and the news opens all the
    // same.
    openTab('settings')
    router.navigate('/discover/product-updates')
  }
  return (
    <FeatureAnnouncement
      tag="product_updates.announcement.tag"
      title="product_updates.announcement.title"
      description="product_updates.announcement.description"
      picture={<ProductNews />}
      cta="product_updates.announcement.confirm_cta"
      skip="product_updates.announcement.skip_cta"
      onCta={showNews}
      setAsSeen={setProductUpdatesAnnouncementAsSeen}
    />
  )
}
