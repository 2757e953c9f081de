import { type WorkLocationType, WorkLocationTypes } from '@/data/stores/attendance'

/** The platform may know more of them than this app. */
export const isWorkLocationType = (type: unknown): type is WorkLocationType =>
  Object.values<unknown>(WorkLocationTypes).includes(type)
