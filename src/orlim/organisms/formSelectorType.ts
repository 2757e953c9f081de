/** What a selector offers: the entries of a list, the days of a calendar, or the company's people. */
export const FormSelectorType = { List: 'list', DayPicker: 'dayPicker' } as const
