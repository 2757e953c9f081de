/*
 * Maps a workspace type, which arrives as a plain string, to the translation keys that the screens
 * show for it. Both label functions go through `toKnownType` first, so the lookup in `wordings`
 * finds an entry for an unknown type too.
 */
import type { TranslationKey } from '@/core/i18n'
import { SpaceControlWorkSpaceWorkSpaceTypeEnum } from '@/data/graphql/generated/enums/SpaceControlWorkSpaceWorkSpaceTypeEnum'

type KnownType = SpaceControlWorkSpaceWorkSpaceTypeEnum
const { OTHER } = SpaceControlWorkSpaceWorkSpaceTypeEnum

/**
 * Keys and not finished text: the caller still has to translate them.
 */
interface Wording {
  name: TranslationKey
  bookingAction: TranslationKey
}

/**
 * The Record type makes a new enum member without wording a type error. The order of the keys
 * matters, as `spaceTypes` is read from it.
 */
const wordings: Record<KnownType, Wording> = {
  desk: {
    name: 'screens.spaces.workspace_types.desk',
    bookingAction: 'screens.spaces.action_sheet.book_desk',
  },
  meeting_room: {
    name: 'screens.spaces.workspace_types.meeting_room',
    bookingAction: 'screens.spaces.action_sheet.book_meeting_room',
  },
  booth: {
    name: 'screens.spaces.workspace_types.booth',
    bookingAction: 'screens.spaces.action_sheet.book_booth',
  },
  lunch: {
    name: 'screens.spaces.workspace_types.lunch',
    bookingAction: 'screens.spaces.action_sheet.book_lunch_area',
  },
  parking: {
    name: 'screens.spaces.workspace_types.parking',
    bookingAction: 'screens.spaces.action_sheet.book_parking',
  },
  other: {
    name: 'screens.spaces.workspace_types.other',
    bookingAction: 'screens.spaces.action_sheet.book_other',
  },
}

/** In the order in which people choose among them. */
export const spaceTypes = Object.keys(wordings) as KnownType[]

/** A company may have types that the platform has learnt after this app was built: all of them are "other". */
export const toKnownType = (type: string): KnownType => spaceTypes.find(known => known === type) ?? OTHER

/**
 * A type such as "sauna" has no entry here, so it gets the name of "other".
 */
export const workSpaceTypeBackLabel = (type: string) => wordings[toKnownType(type)].name
export const bookingActionLabel = (type: string) => wordings[toKnownType(type)].bookingAction
