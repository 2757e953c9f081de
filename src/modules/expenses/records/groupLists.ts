import { createSingleton } from '@/core/state'
import { ExpensableCollection, type ExpensableAttributes } from '@/data/stores/expenses'

/** What the screens of groups list. Each has a list of its own, also when a group is opened again. */
class GroupLists {
  private readonly lists = new Map<number, ExpensableCollection>()

  /** From now on, this list hears of what arrives in the group. */
  show(groupId: number, expensables: ExpensableCollection): void {
    this.lists.set(groupId, expensables)
  }

  tell(latest: Partial<ExpensableAttributes>): void {
    if (latest.group_id) this.lists.get(latest.group_id)?.add(latest)
  }

  reset(): void {
    this.lists.clear()
  }
}

export const groupLists = createSingleton(GroupLists, { emptiedAtLogout: true })
