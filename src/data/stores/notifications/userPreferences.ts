/*
 * Holds whether the person wants each notifier and switches whole categories on or off. A
 * preference knows its notifier but not its category, so each question about a category goes
 * through the notifier store first, and both stores have to be loaded for a useful answer.
 */
import { createSingleton } from '@/core/state'
import { hasSucceeded } from '@/data/http'
import { Collection, Model } from '@/data/rest'

import { type NotifierModel, notifierStore } from './notifiers'

export interface UserPreferenceAttributes {
  notifier: string
  channel: string
  value: boolean
}

/** Whether a person wants to hear of one thing over one channel. */
export class UserPreferenceModel extends Model<UserPreferenceAttributes> {
  get notifier() {
    return this.get('notifier')
  }

  get channel() {
    return this.get('channel')
  }

  get isEnabled() {
    return Boolean(this.get('value'))
  }
}

export class UserPreferencesCollection extends Collection<UserPreferenceModel> {
  override readonly primaryKey = 'notifier'

  override url() {
    return '/notifications/user_preferences'
  }

  override model() {
    return UserPreferenceModel
  }

  byNotifiers(notifiers: readonly NotifierModel[]): UserPreferenceModel[] {
    // Preferences whose notifier is not in the list drop out; an empty list finds none.
    const identifiers = new Set(notifiers.map(({ identifier }) => identifier))
    return this.filter(({ notifier }) => identifiers.has(notifier))
  }

  userPreferencesByCategory(category: string): UserPreferenceModel[] {
    return this.byNotifiers(notifierStore().byCategory(category))
  }

  notificationCategoryEnabled(category: string): boolean {
    // One enabled preference is enough for the category to count as on. With none loaded it counts
    // as off.
    return this.userPreferencesByCategory(category).some(({ isEnabled }) => isEnabled)
  }

  /** The switch moves at once, and back to what the platform has when that refuses. */
  async updateValue(preference: UserPreferenceModel, value: boolean): Promise<void> {
    preference.set({ value })
    try {
      const { notifier, channel } = preference
      const answer = await preference.save({ notifier, channel, value }, { patch: true })
      // An unsuccessful answer becomes an error here, so that it takes the same way back as a save
      // that rejects.
      if (!hasSucceeded(answer)) throw new Error('The preference was refused')
    } catch (error) {
      preference.discardChanges()
      throw error
    }
  }

  async changeNotificationsByCategory(category: string, value: boolean): Promise<void> {
    const preferences = this.userPreferencesByCategory(category)
    // Each preference is saved by itself. The first failure rejects the whole, while the other
    // saves run on and keep their own outcome.
    await Promise.all(preferences.map(preference => this.updateValue(preference, value)))
  }
}

export const userPreferencesStore = createSingleton(UserPreferencesCollection, { emptiedAtLogout: true })
