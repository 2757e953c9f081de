import { type ReactNode, useRef } from 'react'

import { type TranslationKey, useTranslation } from '@/core/i18n'
import { Announcement } from '@/orlim/molecules/Announcement'

interface FeatureAnnouncementProps {
  tag?: TranslationKey
  title: TranslationKey
  description: TranslationKey
  /** A drawing that fills the room it is given. */
  picture: ReactNode
  cta: TranslationKey
  skip?: TranslationKey
  /** Leads to what is announced. The announcement goes by itself. */
  onCta: () => void
  /** However people close it, they have dealt with it. One that only made way for a link comes again. */
  setAsSeen: () => unknown
}

/** Tells of a part of the app that is new, and offers the way there. */
export function FeatureAnnouncement({
  tag,
  title,
  description,
  picture,
  cta,
  skip = 'announcements.common.skip_for_now',
  onCta,
  setAsSeen,
}: FeatureAnnouncementProps) {
  const { t } = useTranslation()
  const sheet = useRef<{ close: () => void }>(null)
  const isLeaving = useRef(false)

  // Noted at once: the app may be put away before the sheet has slid down.
  const leave = () => {
    isLeaving.current = true
    void setAsSeen()
    sheet.current?.close()
  }
  const handleCta = () => {
    if (isLeaving.current) return // the second of two taps
    leave()
    onCta()
  }

  return (
    <Announcement
      respectImageSize
      closeRef={sheet}
      tag={tag && t(tag)}
      title={t(title)}
      description={t(description)}
      content={picture}
      cta={t(cta)}
      onCta={handleCta}
      skipText={t(skip)}
      onSkip={leave}
      onClose={hasMadeWay => void (hasMadeWay || setAsSeen())}
    />
  )
}
