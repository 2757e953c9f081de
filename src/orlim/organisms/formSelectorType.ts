/** What a selector offers: the entries of a list, or the days of a calendar. */
export const FormSelectorType = { List: 'list', DayPicker: 'dayPicker' } as const
