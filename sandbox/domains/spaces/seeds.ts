/*
 * Lists the spaces that two sample companies start with, as plain data. state.ts adds the owner
 * and looks up the area by name among that company's work areas; a name that isn't found ends as
 * work area 0. The templates are spread first, so that what an entry states after them wins:
 * Brioche gets its capacity of 8 over the 4 of a room.
 */
import type { Space } from './state'

type Seed = Omit<Space, 'id' | 'company_id' | 'work_area_id'> & {
  /** A work area of the company, by its name. */
  area: string
}

/**
 * Ten hours in slots of 2 make five, numbered from 1, so slot 2 is 10:00 to 12:00; a rest shorter
 * than a slot would be dropped. Without "as const" the type would widen to string and no longer
 * fit Seed.
 */
const desk = { type: 'desk', opens: 8, closes: 18, slot_hours: 2, capacity: 1 } as const
/**
 * Ten slots of one hour: slot 8 is 15:00 to 16:00.
 */
const room = { type: 'meeting_room', opens: 8, closes: 18, slot_hours: 1, capacity: 4 } as const
/**
 * Two slots, 06:00 to 14:00 and 14:00 to 22:00.
 */
const parking = { type: 'parking', opens: 6, closes: 22, slot_hours: 8, capacity: 1 } as const

/** Spaces of every kind, in several places, named as people name them. */
export const BAKERY_SPACES: readonly Seed[] = [
  { ...desk, area: 'Second floor', name: 'Window desk', description: 'Two screens, and the morning sun' },
  { ...desk, area: 'Second floor', name: 'Quiet desk', description: 'No phone calls here, please' },
  { ...desk, area: 'Second floor', name: 'Standing desk', description: 'Goes up and down' },
  { ...desk, area: 'Second floor', name: 'Corner desk', description: 'Beside the printer' },
  { ...desk, area: 'Terrace', name: 'Desk with a view of the sea', description: '' },
  {
    ...room,
    area: 'Second floor',
    name: 'Brioche',
    description: 'A screen, and a whiteboard that nobody may wipe',
    capacity: 8,
  },
  { ...room, area: 'Second floor', name: 'Ensaimada', description: 'Beside the kitchen' },
  {
    ...room,
    area: 'Terrace',
    name: 'Besprechungsraum Oberallgäu mit Blick auf den Innenhof und die alte Backstube',
    description:
      'Named by the colleagues from Germany, who know why. Please close the windows when it gets windy.',
  },
  {
    ...room,
    area: 'Second floor',
    type: 'booth',
    name: 'Phone booth',
    description: 'One person, one call',
    capacity: 1,
  },
  {
    area: 'Shop',
    type: 'lunch',
    opens: 13,
    closes: 16,
    slot_hours: 1,
    capacity: 3,
    is_shared: true,
    name: 'Long table',
    description: 'Bread is on the house',
  },
  { ...parking, area: 'Courtyard', name: 'Parking 14', description: 'With a charger' },
  { ...parking, area: 'Courtyard', name: 'Parking 15', description: 'Narrow: for small cars' },
  { ...room, area: 'Ovens', type: 'other', name: 'Test kitchen', description: 'Clean it as you found it' },
  {
    ...room,
    area: 'Ovens',
    type: 'recording_studio',
    name: 'Recording studio',
    description: 'For the videos',
  },
]

/** A small company has nothing but desks. */
export const STUDIO_SPACES: readonly Seed[] = [
  { ...desk, area: 'Ateliê', name: 'Mesa da janela', description: 'Com vista para o rio' },
  { ...desk, area: 'Ateliê', name: 'Mesa redonda', description: '' },
]
