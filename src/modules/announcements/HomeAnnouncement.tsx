import { useEffect } from 'react'

import { notificationsDialogsStore } from '@/core/permissions'

/** Draws nothing itself: it has the invitation to allow notifications shown at home. */
export function HomeAnnouncement() {
  useEffect(() => {
    void notificationsDialogsStore().setCurrentSection('home')
  }, [])
  return null
}
