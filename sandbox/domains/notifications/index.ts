/*
 * Keeps two kinds of settings for the signed-in person: a record of mobile settings, and a switch
 * for each notifier on each channel. Switches are stored as exceptions, so a set holds what is off
 * and the list of preferences is worked out from the fixed notifiers on each request. Saving a
 * preference changes that set, and the next listing shows it.
 */
import type { NotifierAttributes, UserPreferenceAttributes } from '@/data/stores/notifications'
import type { SettingsModel } from '@/data/stores/settings'
import type { AppRecord } from '../../core/appRecord'
import { found, refuse } from '../../core/answer'
import type { Call, Domain } from '../../core/domain'
import { defineState } from '../../core/platform'
import { Table } from '../../core/table'
import { textIn } from '../../core/texts'
import { people } from '../people/state'

type MobileSettings = AppRecord<SettingsModel>

/**
 * The values are keys of texts, put into the reader's language when the notifiers are listed.
 */
const CATEGORIES = {
  communities: 'common.social',
  timeoff: 'common.time_off',
  tasks: 'common.tasks',
  shift_management: 'common.shifts',
  documents: 'common.documents',
} as const

/**
 * This list decides which preferences exist: savePreference refuses a notifier that isn't here,
 * and both listings follow its order.
 */
const NOTIFIERS: { identifier: string; category: keyof typeof CATEGORIES }[] = [
  { identifier: 'posts_post_published', category: 'communities' },
  { identifier: 'posts_comment_created', category: 'communities' },
  { identifier: 'timeoff_leave_approved', category: 'timeoff' },
  { identifier: 'timeoff_leave_rejected', category: 'timeoff' },
  { identifier: 'tasks_task_assigned', category: 'tasks' },
  { identifier: 'shift_management_shifts_published', category: 'shift_management' },
  { identifier: 'documents_document_uploaded', category: 'documents' },
]

/**
 * Saving and listing must build the key in the same way, or a switch that is off would read as on.
 * Access 7 gives `7 posts_comment_created push`.
 */
const toKey = (accessId: number, notifier: string, channel: string) => `${accessId} ${notifier} ${channel}`

/** What somebody's phone is told about, and what of it reaches them. */
const notificationSettings = defineState(platform => {
  const { access_id: newcomer } = people(platform).newcomer
  return {
    mobile: new Table<MobileSettings>(6801),
    /** By access, notifier and channel; whatever nobody has switched off is on. */
    switchedOff: new Set([toKey(newcomer, 'posts_comment_created', 'push')]),
    /** For somebody so new, the platform has no preferences of this category yet. */
    missing: { access_id: newcomer, category: 'documents' },
  }
})

/**
 * The fields that a request may change. `id` and `access_id` are left out, so a body can't hand a
 * record over to somebody else.
 */
const EDITABLE: (keyof MobileSettings)[] = [
  'clock_out_reminder_enabled',
  'clock_out_reminder_delay_in_minutes',
  'attach_invoice_to_expense_reminder_enabled',
  'expo_push_notifications_token',
]

function write(call: Call, settings: MobileSettings) {
  // Fields that the body doesn't name keep their value, so PUT changes a part just as PATCH does.
  // A field that is sent as null does get written.
  for (const name of EDITABLE)
    if (call.body.has(name)) Object.assign(settings, { [name]: call.body.values[name] })
  return settings
}

function update(call: Call) {
  const settings = found(notificationSettings(call).mobile.get(call.params.number('id')), 'settings')
  // Ids come from the address, so the owner is compared before anything is written.
  if (settings.access_id !== call.me.access.id) refuse(403, 'These are somebody else’s settings')
  return write(call, settings)
}

/**
 * Gives a list, which the GET route returns as it is; POST takes the first entry and adds a record
 * only if there is none, so posting again updates the same one.
 */
const mine = (call: Call) =>
  notificationSettings(call).mobile.filter(({ access_id }) => access_id === call.me.access.id)

const channelOf = (call: Call) => call.query.inner('filters').text('channel') ?? 'push'

function savePreference(call: Call): UserPreferenceAttributes {
  const { body, me } = call
  // PUT and PATCH name the notifier in the address and POST in the body; the address wins if both
  // do. With neither, the empty name matches no notifier and ends in the 404 below.
  const notifier = call.params.text('notifier') ?? body.text('notifier') ?? ''
  if (!NOTIFIERS.some(({ identifier }) => identifier === notifier)) refuse(404, 'There is no such notifier')
  const channel = body.text('channel') ?? 'push'
  const key = toKey(me.access.id, notifier, channel)
  const { switchedOff } = notificationSettings(call)
  // Switching on means removing the key, and doing either twice changes nothing. The key includes
  // the channel, so the notifier's other channels stay as they were.
  if (body.flag('value')) switchedOff.delete(key)
  else switchedOff.add(key)
  return { notifier, channel, value: !switchedOff.has(key) }
}

export const domain: Domain = {
  routes: {
    'GET /mobile/settings': mine,
    'POST /mobile/settings': call =>
      write(
        call,
        mine(call)[0] ??
          notificationSettings(call).mobile.add({
            access_id: call.me.access.id,
            clock_out_reminder_enabled: false,
            clock_out_reminder_delay_in_minutes: 0,
            attach_invoice_to_expense_reminder_enabled: false,
            expo_push_notifications_token: null,
          }),
      ),
    'PUT /mobile/settings/:id': update,
    'PATCH /mobile/settings/:id': update,

    'GET /notifications/notifiers': ({ me }): NotifierAttributes[] =>
      NOTIFIERS.map(notifier => ({
        ...notifier,
        category_title: textIn(me.access.locale, CATEGORIES[notifier.category]),
      })),
    'GET /notifications/user_preferences': (call): UserPreferenceAttributes[] => {
      const { switchedOff, missing } = notificationSettings(call)
      const { id } = call.me.access
      const channel = channelOf(call)
      // Leaves out the category that the newcomer has no preferences for: of the seven notifiers
      // they get six, everybody else all seven.
      return NOTIFIERS.filter(
        ({ category }) => id !== missing.access_id || category !== missing.category,
      ).map(({ identifier }) => ({
        notifier: identifier,
        channel,
        value: !switchedOff.has(toKey(id, identifier, channel)),
      }))
    },
    'POST /notifications/user_preferences': savePreference,
    'PUT /notifications/user_preferences/:notifier': savePreference,
    'PATCH /notifications/user_preferences/:notifier': savePreference,
  },
}
