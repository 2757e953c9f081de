/*
 * Keeps the categories of expenses as plain records, read from a single address into one shared
 * collection, which is emptied when the person logs out.
 */
import { createSingleton } from '@/core/state'
import { Collection, Model } from '@/data/rest'

interface CategoryAttributes {
  id: number
  name: string
}

/** What the money was spent on. */
export class CategoryModel extends Model<CategoryAttributes> {}

export class CategoryCollection extends Collection<CategoryModel> {
  override url() {
    return '/expenses/categories'
  }

  override model() {
    return CategoryModel
  }
}

export const categoryStore = createSingleton(CategoryCollection, { emptiedAtLogout: true })
