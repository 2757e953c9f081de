import type { TranslationKey } from '@/core/i18n'
import type { SpaceControlWorkSpaceWorkSpaceTypeEnum } from '@/data/graphql/generated/enums/SpaceControlWorkSpaceWorkSpaceTypeEnum'
import { defineState } from '../../core/platform'
import { Table } from '../../core/table'
import { company } from '../company/state'
import { seedBookings } from './seedBookings'
import { BAKERY_SPACES, STUDIO_SPACES } from './seeds'

/** The platform has learnt the last one since the app was built. */
export type SpaceType = SpaceControlWorkSpaceWorkSpaceTypeEnum | 'recording_studio'

export const TYPE_NAMES: Partial<Record<SpaceType, TranslationKey>> = {
  booth: 'screens.spaces.workspace_types.booth',
  desk: 'screens.spaces.workspace_types.desk',
  lunch: 'screens.spaces.workspace_types.lunch',
  meeting_room: 'screens.spaces.workspace_types.meeting_room',
  other: 'screens.spaces.workspace_types.other',
  parking: 'screens.spaces.workspace_types.parking',
}

export interface Space {
  id: number
  company_id: number
  work_area_id: number
  name: string
  description: string
  type: SpaceType
  /** Full hours of the day. */
  opens: number
  closes: number
  slot_hours: number
  /** So many people find room in it. */
  capacity: number
  /** Each of them books a place of their own; any other space belongs to whoever has booked it. */
  is_shared?: boolean
}

/** One stretch of time in one space: its slots follow each other. */
export interface Booking {
  id: number
  access_id: number
  space_id: number
  date: string
  slots: number[]
}

export const spaces = defineState(platform => {
  const { bakery, studio, workAreas } = company(platform)
  const all = new Table<Space>(5101)
  const bookings = new Table<Booking>(5201)

  for (const [owner, seeds] of [
    [bakery, BAKERY_SPACES],
    [studio, STUDIO_SPACES],
  ] as const) {
    for (const { area, ...space } of seeds) {
      const place = workAreas.find(({ company_id, name }) => company_id === owner.id && name === area)
      all.add({ company_id: owner.id, work_area_id: place?.id ?? 0, ...space })
    }
  }
  seedBookings(platform, all.all, booking => bookings.add(booking))
  return { all, bookings }
})
