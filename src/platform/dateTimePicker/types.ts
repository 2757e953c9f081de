export interface DateTimeRequest {
  mode: 'date' | 'time'
  /** Where the picker starts. */
  value: Date
  minimumDate?: Date
  maximumDate?: Date
  is24Hour?: boolean
  testID?: string
  /** What the browser's own dialog says; phones have their words. */
  labels: { title: string; choose: string; cancel: string }
}

/** Answers the chosen moment, or nothing when the picker was dismissed. */
export type PickDateTime = (request: DateTimeRequest) => Promise<Date | undefined>

/** Closes the open picker of that kind, if there is one, as if somebody had cancelled. */
export type DismissDateTimePicker = (mode: DateTimeRequest['mode']) => void
