import { observer } from 'mobx-react-lite'
import { useState } from 'react'

import { LaunchArguments } from '@/core/config'
import { getTodayDateTime } from '@/core/dates'
import { ANNOUNCEMENTS } from '@/modules/announcements'
import { BiometricSheets } from '@/modules/auth'
import { NPS } from '@/modules/surveys'
import { tasksStore } from '@/orlim/stores/tasksStore'

import { AnnouncementPicker } from './AnnouncementPicker'
import { NotificationsDialog } from './NotificationsDialog'
import { ShareFeedbackDialog } from './ShareFeedbackDialog'
import { WelcomeSpace } from './WelcomeSpace'

/** A test runner can do without: they would slide over whatever it is at. */
function getCurrentAnnouncements() {
  if (LaunchArguments.value().announcements === false) return []
  const now = getTodayDateTime()
  return ANNOUNCEMENTS.filter(({ expirationDate }) => !expirationDate || expirationDate > now)
}

/** What comes up over the tabs by itself. Who has no regular access yet is only welcomed. */
const Interruptions = observer(function Interruptions() {
  const [announcements] = useState(getCurrentAnnouncements)
  if (tasksStore().welcomeAccess) return <WelcomeSpace />
  return (
    <>
      <NPS />
      <NotificationsDialog />
      <AnnouncementPicker announcements={announcements} />
    </>
  )
})

/** What lies over the tabs. Everybody has settings, so everybody gets the sheets that these open. */
export const Overlays = () => (
  <>
    <Interruptions />
    <ShareFeedbackDialog />
    <BiometricSheets />
  </>
)
