/** What somebody can tell the platform about their day, by the names that it knows. */
export const Actions = {
  clockIn: 'clock_in',
  clockOut: 'clock_out',
  forgotClockOut: 'forgot_clock_out',
  breakStart: 'break_start',
  breakEnd: 'break_end',
} as const
export type ClockAction = (typeof Actions)[keyof typeof Actions]

/** Where an action comes from, for analytics. */
export const ActionFrom = {
  timeTrackingWidget: 'time_tracking_widget',
  forgotClockOutModal: 'forgot_clock_out_modal',
} as const

/** What a company asks for before an action may go out: a position, a scanned code, or nothing. */
export interface Prerequisite {
  type: 'locationForeground' | 'camera' | 'generic'
  /** Without it nothing is sent. */
  available: boolean
  /** Goes into the request, and nowhere else: positions and codes are personal. */
  data?: Readonly<Record<string, unknown>>
  errorType?: 'no_location_retrieved'
}
