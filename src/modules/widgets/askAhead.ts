import { graphqlClient } from '@/data/graphql'
import { currentSession, hasEndedSince } from '@/data/http'

import { listWidgets } from './arrange'
import { isGroupWidget, type WidgetDescriptor, type WidgetModule } from './descriptors'

const isShown = ({ shouldShow = true }: WidgetDescriptor) =>
  typeof shouldShow === 'function' ? shouldShow() : shouldShow

/** The widget that asks before all others, if this person has it. */
export const findFirstToAsk = (modules: readonly WidgetModule[]) =>
  listWidgets(modules).find(widget => widget.asksFirst && isShown(widget) === true)

async function askFor(widget: WidgetDescriptor, session: number) {
  if (isGroupWidget(widget) || !widget.query || !(await isShown(widget)) || hasEndedSince(session)) return
  const { query, queryVariables } = widget
  const variables = typeof queryVariables === 'function' ? queryVariables() : queryVariables
  await graphqlClient.query({ query, variables })
}

/**
 * Asks for what the widgets show while there is no screen for them yet; whatever fails is asked for again by its widget.
 * A browser sends six questions at a time, and so does a phone: where a widget comes first, the others don't push in.
 */
export async function askAhead(modules: readonly WidgetModule[]): Promise<void> {
  const first = findFirstToAsk(modules)
  if (first) return first.asksFirst?.()
  const session = currentSession()
  await Promise.allSettled(listWidgets(modules).map(widget => askFor(widget, session)))
}
