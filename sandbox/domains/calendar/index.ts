/*
 * Offers the same calendar events in two shapes, as a plain list and as a connection, both found
 * by findEvents.
 */
import { connection } from '../../core/connection'
import type { Domain } from '../../core/domain'
import { type EventQuery, findEvents } from './events'

export const domain: Domain = {
  resolvers: {
    calendar: {
      calendarEvents: (_source, query: EventQuery, call) => findEvents(call, query),
      calendarEventsConnection: (_source, query: EventQuery, call) => connection(findEvents(call, query)),
    },
  },
}
