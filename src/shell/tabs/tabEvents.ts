import { log, logEvents } from '@/core/analytics'

const { key: event, navigation_page_section: section } = logEvents.navigation

/** Records which part of the app somebody turns to. Tabs without a section of their own are not counted. */
export function sendTabNameSelectedEvent(routeName: string): void {
  const sectionName = new Map(Object.entries(section.values)).get(routeName)
  if (sectionName) log(event, { [section.key]: sectionName })
}
