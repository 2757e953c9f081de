/** What becomes of a scanned code. */
export type OnScanCode = (result: { qr_code: string }) => void

interface CameraState {
  open: boolean
  action?: OnScanCode
}

export type CameraEvent = { type: 'open'; action: OnScanCode } | { type: 'close' }

export const closedCamera: CameraState = { open: false }

/** Whether the scanner is up, and who waits for its code. */
export function cameraReducer(state: CameraState, event: CameraEvent): CameraState {
  switch (event.type) {
    case 'open':
      return { ...state, open: true, action: event.action }
    case 'close':
      return closedCamera
    default:
      throw new Error('The scanner can only be opened and closed')
  }
}
