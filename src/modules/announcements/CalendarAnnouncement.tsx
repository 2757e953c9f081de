/*
 * Fills the shared announcement sheet with the calendar's texts and drawing; its button sets the
 * stored calendar flag before it opens the tab with the id 'calendar'.
 */
import { TeamCalendar } from '@/orlim/illustrations/TeamCalendar'

import { FeatureAnnouncement } from './FeatureAnnouncement'
import { openTab } from './openTab'
import { calendar } from './seen'

export default function CalendarAnnouncement() {
  return (
    <FeatureAnnouncement
      title="announcements.calendar.title"
      description="announcements.calendar.description"
      picture={<TeamCalendar />}
      cta="announcements.calendar.cta"
      onCta={() => openTab('calendar')}
      setAsSeen={calendar.setAnnouncementAsSeen}
    />
  )
}
