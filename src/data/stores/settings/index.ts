import { createSingleton } from '@/core/state'
import { getCurrentAccessId } from '@/data/context'
import { Collection, Model } from '@/data/rest'

/** The notification switches of the record, by their attributes. */
export const NOTIFICATIONS_LABELS = {
  clock_out_reminder_enabled: 'clock_out_reminder_enabled',
  attach_invoice_to_expense_reminder_enabled: 'attach_invoice_to_expense_reminder_enabled',
} as const

/** @spare */
export const NOTIFICATIONS_SETTINGS = { notifications: NOTIFICATIONS_LABELS } as const

interface SettingsAttributes {
  id: number
  access_id: number
  clock_out_reminder_enabled: boolean | null
  /** Counted from the moment at which the planned hours of the day are full. */
  clock_out_reminder_delay_in_minutes: number | null
  attach_invoice_to_expense_reminder_enabled: boolean | null
  expo_push_notifications_token: string | null
}

/** What the platform knows of this app of a person: where to push to, and what they want to be reminded of. */
export class SettingsModel extends Model<SettingsAttributes> {
  get hasNotifications() {
    return Object.values(NOTIFICATIONS_LABELS).some(name => this.get(name))
  }

  get notificationsToken() {
    return this.get('expo_push_notifications_token')
  }
}

export class SettingsCollection extends Collection<SettingsModel> {
  override readonly indexes = ['access_id']

  override url() {
    return '/mobile/settings'
  }

  override model() {
    return SettingsModel
  }

  get current(): SettingsModel | null {
    const accessId = getCurrentAccessId()
    return (accessId && this.find({ access_id: accessId })) || null
  }
}

export const settingsStore = createSingleton(SettingsCollection, { emptiedAtLogout: true })
