/*
 * Fills the shared announcement sheet with the texts and drawing for swapping shifts, under a tag
 * for new features; its button sets their stored flag and then opens the 'shifts' tab.
 */
import { ShiftSwap } from '@/orlim/illustrations/ShiftSwap'

import { FeatureAnnouncement } from './FeatureAnnouncement'
import { openTab } from './openTab'
import { shiftSwaps } from './seen'

export default function SwapShiftsAnnouncement() {
  return (
    <FeatureAnnouncement
      tag="announcements.common.tags.new_feature"
      title="announcements.shifts.title"
      description="announcements.shifts.description"
      picture={<ShiftSwap />}
      cta="announcements.shifts.cta"
      onCta={() => openTab('shifts')}
      setAsSeen={shiftSwaps.setAnnouncementAsSeen}
    />
  )
}
