import type { DateTime } from 'luxon'
import type { ComponentType } from 'react'

import { notificationsDialogsStore } from '@/core/permissions'

import { HomeAnnouncement } from './HomeAnnouncement'

/** Something new that people are told of once. */
export interface AnnouncementEntry {
  component: ComponentType
  /** Whether the person is to see it now. */
  guard: () => Promise<boolean>
  /** By then it is no news any more. */
  expirationDate?: DateTime
}

/** In the order of their weight: a person sees one at a time, the first whose guard lets it through. */
export const ANNOUNCEMENTS: readonly AnnouncementEntry[] = [
  { component: HomeAnnouncement, guard: async () => notificationsDialogsStore().shouldShow('home') },
]
