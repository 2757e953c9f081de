/*
 * Holds the kinds of notification that the platform sends, each filed under a category.
 * Preferences name a notifier by its identifier, so the way from a category to its preferences
 * leads through the category filter here.
 */
import { createSingleton } from '@/core/state'
import { Collection, Model } from '@/data/rest'

export interface NotifierAttributes {
  identifier: string
  category: string
  category_title: string
}

/** Something that the platform notifies people of. */
export class NotifierModel extends Model<NotifierAttributes> {
  get identifier() {
    return this.get('identifier')
  }

  get category() {
    return this.get('category')
  }

  get categoryTitle() {
    return this.get('category_title')
  }
}

export class NotifierCollection extends Collection<NotifierModel> {
  /**
   * The attributes carry no id; the identifier tells records apart.
   */
  override readonly primaryKey = 'identifier'

  override url() {
    return '/notifications/notifiers'
  }

  override model() {
    return NotifierModel
  }

  byCategory(category: string): NotifierModel[] {
    return this.filter({ category })
  }
}

export const notifierStore = createSingleton(NotifierCollection, { emptiedAtLogout: true })
