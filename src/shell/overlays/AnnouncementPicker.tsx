import { memo, useEffect, useState } from 'react'

import { ErrorLogger } from '@/core/logging'
import type { AnnouncementEntry } from '@/modules/announcements'
import { useIsAnySheetOpen } from '@/orlim/organisms/sheets/SheetHost'
import { crashReports } from '@/platform/crashReports'

/** Asks the guards one after another, as each may look at what the one before has stored. */
async function findFirstAllowed(announcements: readonly AnnouncementEntry[]) {
  for (const announcement of announcements) {
    try {
      if (await announcement.guard()) return announcement
    } catch (error) {
      ErrorLogger.trackError(error, { hint: 'The guard of an announcement failed' })
    }
  }
  return undefined
}

/** Shows the first announcement that the person may see now, and only that one. */
export const AnnouncementPicker = memo(function AnnouncementPicker({
  announcements,
}: {
  announcements: readonly AnnouncementEntry[]
}) {
  const [chosen, setChosen] = useState<AnnouncementEntry>()

  useEffect(() => {
    if (chosen) return
    let isOutdated = false
    void findFirstAllowed(announcements).then(found => {
      if (isOutdated) return
      const position = found && announcements.indexOf(found)
      crashReports.addBreadcrumb('AnnouncementPicker', { position, count: announcements.length })
      setChosen(found)
    })
    return () => {
      isOutdated = true
    }
  }, [announcements, chosen])

  return chosen ? <Due announcement={chosen} /> : null
})

/** Waits until nobody is busy with another sheet, then stays. */
function Due({ announcement }: { announcement: AnnouncementEntry }) {
  const isInterrupting = useIsAnySheetOpen()
  const [isShown, setIsShown] = useState(!isInterrupting)
  if (!isInterrupting && !isShown) setIsShown(true)
  return isShown ? <announcement.component /> : null
}
