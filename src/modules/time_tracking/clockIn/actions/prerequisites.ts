import { Permissions } from '@/core/permissions'
import { hasClockInLocationEnabled, hasGeolocationEnabled, hasQRClockInEnabled } from '@/data/availability'
import type { LocationModel } from '@/data/context'
import { isWorkLocationType } from '@/data/stores/attendance'

import type { CameraEvent } from './cameraReducer'
import { Actions, type ClockAction, type Prerequisite } from './clockActions'
import { geolocatedClockInStore } from './geolocatedClockInStore'
import { withCamera } from './withCamera'

type OnRequest = (prerequisite: Prerequisite) => void
export type DispatchCamera = (event: CameraEvent) => void

interface Place {
  workplace?: LocationModel | null
  locationType?: string | null
}

/** Hands the action to the position sheet, which calls back once the person has confirmed where they are. */
export function onGeolocate(
  clockAction: ClockAction,
  { workplace, locationType }: Place,
  callback: OnRequest,
) {
  geolocatedClockInStore().present({ clockAction, action: callback, workplace, locationType })
}

/** Opens the scanner, where the camera may be used; it calls back with the code. */
export function onScan(callback: OnRequest, dispatchCamera: DispatchCamera): Promise<void> {
  const scan = () =>
    dispatchCamera({
      type: 'open',
      action(code) {
        dispatchCamera({ type: 'close' })
        callback({ type: Permissions.CAMERA, available: true, data: code })
      },
    })
  return withCamera(scan, () => callback({ type: Permissions.CAMERA, available: false }))
}

interface PrerequisiteStep {
  action: ClockAction
  dispatchCamera: DispatchCamera
  /** Told once what was found out; never when the person closes the sheet or the scanner. */
  onRequest: OnRequest
  data?: Place
}

/** Begins to find out what the company wants to know: a position, else the code at the door, else nothing. */
export async function retrieveInfoPrerequisite({
  action,
  dispatchCamera,
  onRequest,
  data = {},
}: PrerequisiteStep): Promise<void> {
  if (hasGeolocationEnabled()) return onGeolocate(action, data, onRequest)
  const isAtTheDoor = action === Actions.clockIn || action === Actions.clockOut
  if (hasQRClockInEnabled() && isAtTheDoor) return onScan(onRequest, dispatchCamera)
  onRequest({ type: 'generic', available: true })
}

/** Says where the work is done, as far as the company wants to know. */
export const addLocationWorplaceToPrerequsite = (
  location_type: string | undefined,
  prerequisite: Prerequisite,
  workplace_id?: string,
): Prerequisite => ({
  ...prerequisite,
  data: {
    ...prerequisite.data,
    ...(isWorkLocationType(location_type) && hasClockInLocationEnabled() && { location_type }),
    ...(workplace_id && { workplace_id }),
  },
})

/** Says on which project the time is booked: by the person's place in it, not by the project. */
export const addProjectToPrerequisite = (
  prerequisite: Prerequisite,
  project_worker_id?: number,
  subproject_id?: number | null,
): Prerequisite => ({
  ...prerequisite,
  data: {
    ...prerequisite.data,
    ...(project_worker_id && { project_worker_id }),
    ...(subproject_id && { subproject_id }),
  },
})
