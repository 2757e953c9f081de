import type { BreakConfiguration, DayBreakConfiguration } from './queries'

/** As the day offers it; else as the company knows it, for one that can't be taken any more. */
export function findBreak(
  id: number | null | undefined,
  allBreaks: readonly BreakConfiguration[],
  dayBreaks: readonly DayBreakConfiguration[],
): DayBreakConfiguration | undefined {
  const ofDay = dayBreaks.find(
    ({ timeSettingsBreakConfigurationId }) => timeSettingsBreakConfigurationId === id,
  )
  const ofCompany = allBreaks.find(configuration => configuration.id === id)
  return (
    ofDay ??
    (ofCompany && {
      name: ofCompany.name,
      paid: ofCompany.paid,
      timeSettingsBreakConfigurationId: ofCompany.id,
    })
  )
}
