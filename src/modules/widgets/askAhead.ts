import { graphqlClient } from '@/data/graphql'
import { currentSession, hasEndedSince } from '@/data/http'

import { listWidgets, sortWidgetsByWeight } from './arrange'
import { isGroupWidget, type WidgetDescriptor, type WidgetModule } from './descriptors'

const isShown = ({ shouldShow = true }: WidgetDescriptor) =>
  typeof shouldShow === 'function' ? shouldShow() : shouldShow

async function askFor(widget: WidgetDescriptor, session: number) {
  if (isGroupWidget(widget) || !(await isShown(widget)) || hasEndedSince(session)) return
  widget.askAhead?.()
  const { query, queryVariables } = widget
  const variables = typeof queryVariables === 'function' ? queryVariables() : queryVariables
  if (query) await graphqlClient.query({ query, variables })
}

/**
 * Asks for what the modules' widgets show while there is no screen for them yet: they find the answers in the cache.
 * Whatever fails here is asked for again by its widget.
 */
export async function askAhead(modules: readonly WidgetModule[]): Promise<void> {
  const session = currentSession()
  await Promise.allSettled(
    sortWidgetsByWeight(listWidgets(modules)).map(widget => askFor(widget, session)),
  )
}
