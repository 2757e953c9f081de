/*
 * Gathers the events of a calendar from people, leaves, posts, planned shifts, tasks and
 * trainings. findEvents turns the query into a span of dates and runs one finder for each type
 * asked for; each finder reads its own source and shapes what falls in the span into events. Dates
 * are compared as yyyy-mm-dd strings, whose alphabetical order is that of time, and both ends of
 * the span count.
 */
import { DateTime } from 'luxon'
import { day, ZONE } from '../../core/dates'
import type { Call } from '../../core/domain'
import { colleagues, hasLeft } from '../people/directory'
import type { Employee } from '../people/records'
import { plannedShiftsOf } from '../planning/state'
import { companyPosts } from '../posts/present'
import type { PostType } from '../posts/records'
import { tasksOf } from '../tasks/state'
import { leaveState } from '../timeoff/leaves'
import { sessionsOf } from '../trainings/state'

export interface EventQuery {
  /** A date, or a moment of which only the date counts. */
  startsOn?: string | null
  /**
   * Without it the span has no end.
   */
  endsOn?: string | null
  types?: string[] | null
  /** Only what concerns the caller. */
  own?: boolean | null
  /**
   * Null or missing lets leaves through whatever their approval; true or false has to match
   * exactly.
   */
  approved?: boolean | null
}

interface CalendarEvent {
  /** Begins with the kind: all kinds are one type, and no two of its events may share an id. */
  id: string
  event_type: string
  starts_at: string | null
  [content: string]: unknown
}

interface Span {
  from: string
  to: string
}

/**
 * Takes the day in the platform's zone, so a moment shortly before midnight UTC can belong to the
 * next date.
 */
const dateOf = (moment: string) => day(DateTime.fromISO(moment).setZone(ZONE))

/**
 * Something without an end lasts for the day of its start. From the 3rd to the 6th touches a span
 * from the 5th to the 10th, as it begins before the span ends and ends after the span begins.
 */
const touches = ({ from, to }: Span, start: string | null, end: string | null = start) =>
  start !== null && dateOf(start) <= to && dateOf(end ?? start) >= from

/** The day in the span on which an anniversary of the date falls; a 29 February's is the 28th in most years. */
const anniversaryIn = ({ from, to }: Span, date: string | null) =>
  [from, to]
    .map(end => day(DateTime.fromISO(date ?? '').set({ year: DateTime.fromISO(end).year })))
    .find(each => from <= each && each <= to)

/**
 * Makes at most one event for each colleague who hasn't left, on the date that dateIn picks for
 * them; without a date there is none.
 */
function celebrate(
  call: Call,
  type: string,
  postType: PostType,
  dateIn: (employee: Employee) => string | null | undefined,
) {
  const told = companyPosts(call).filter(post => post.type === postType)
  return colleagues(call).flatMap((employee): CalendarEvent[] => {
    const date = hasLeft(call, employee) ? null : dateIn(employee)
    if (!date) return []
    const post =
      told.find(
        ({ target_id, published_at }) => target_id === employee.access_id && dateOf(published_at) === date,
      ) ?? null // a day that is still to come has been told of by nobody
    // The date keeps the ids apart when the same person's birthday is asked for in different
    // years.
    return [{ id: `${type}-${employee.id}-${date}`, event_type: type, starts_at: date, employee, post }]
  })
}

type Finder = (call: Call, span: Span, query: EventQuery) => CalendarEvent[]

/**
 * The keys are the names that a query gives as types, and all of them are used when it gives none.
 */
const finders: Record<string, Finder> = {
  birthday: (call, span) =>
    celebrate(call, 'birthday', 'Birthday', ({ birthday_on }) => anniversaryIn(span, birthday_on)),

  workiversary: (call, span) =>
    celebrate(call, 'workiversary', 'Workiversary', ({ hired_on }) => {
      const date = anniversaryIn(span, hired_on)
      // The day of hiring itself is no anniversary; it is left to firstday.
      return date && date > hired_on ? date : null
    }),

  firstday: (call, { from, to }) =>
    celebrate(call, 'firstday', 'FirstDay', ({ hired_on }) =>
      from <= hired_on && hired_on <= to ? hired_on : null,
    ),

  leave: (call, { from, to }, { own, approved }) => {
    // Serves both to drop the leaves of people who aren't among the colleagues and to attach the
    // employee to each event.
    const people = new Map(colleagues(call).map(employee => [employee.id, employee]))
    return leaveState(call)
      .leaves.filter(
        leave =>
          people.has(leave.employee_id) &&
          (!own || leave.employee_id === call.me.employee.id) &&
          (approved == null || leave.approved === approved) &&
          leave.start_on <= to &&
          (leave.finish_on === null || leave.finish_on >= from),
      )
      .map(leave => ({
        id: `leave-${leave.id}`,
        event_type: 'leave',
        starts_at: leave.start_on,
        employee: people.get(leave.employee_id),
        leave,
      }))
  },

  post: (call, span) =>
    companyPosts(call)
      .filter(({ type, starts_at, ends_at }) => type === 'Event' && touches(span, starts_at, ends_at))
      .map(post => ({ id: `post-${post.id}`, event_type: 'post', starts_at: post.starts_at, post })),

  // Drafts stay hidden, as only published shifts pass.
  shiftmanagement: (call, { from, to }, { own }) =>
    (own ? [call.me.employee] : colleagues(call))
      .flatMap(({ id }) => plannedShiftsOf(call, id))
      .filter(({ date, state }) => state === 'published' && from <= date && date <= to)
      .map(shift => ({
        id: `shift-${shift.id}`,
        event_type: 'shiftmanagement',
        starts_at: shift.start_at,
        shift_management: shift,
      })),

  // Whatever own says, these are the caller's tasks; those completed or without a due date are
  // left out.
  task: (call, { from, to }) =>
    tasksOf(call, call.me.access.id)
      .filter(({ due_on, completed_at }) => !completed_at && due_on && from <= due_on && due_on <= to)
      .map(task => ({ id: `task-${task.id}`, event_type: 'task', starts_at: task.due_on })),

  trainingsession: (call, span) =>
    sessionsOf(call, call.me.access.id)
      .filter(({ starts_at, ends_at }) => touches(span, starts_at, ends_at))
      .map(session => ({
        id: `session-${session.id}`,
        event_type: 'trainingsession',
        starts_at: session.starts_at,
        training_session: session,
      })),
}

export function findEvents(call: Call, query: EventQuery): CalendarEvent[] {
  // Cuts a moment such as 2024-05-01T08:00 to its date. The 9 stands in for a missing end because
  // it sorts after any date that begins with a 2.
  const span = { from: query.startsOn?.slice(0, 10) ?? '', to: query.endsOn?.slice(0, 10) ?? '9' }
  // Events come grouped by type and not in order of time. A type without a finder adds nothing.
  return (query.types ?? Object.keys(finders)).flatMap(type => finders[type]?.(call, span, query) ?? [])
}
