import { createSingleton } from '@/core/state'
import { Collection, Model } from '@/data/rest'

import { employeeStore } from '../people'

export const DEFAULT_DAILY_HOURS = 8

interface ScheduleDistributionAttributes {
  id: number
  employee_id: number
  date: string
  /** Minutes, like all that follow. */
  daily_balance: number
  expected: number
  estimated: number
  tracked: number
  worked: number
  break_minutes: number
}

type MinutesName = 'daily_balance' | 'expected' | 'estimated' | 'tracked' | 'worked' | 'break_minutes'

/** What an employee should work on one day, and what they have worked so far. */
export class ScheduleDistributionModel extends Model<ScheduleDistributionAttributes> {
  /** Hours */
  get dailyBalance(): number {
    return this.minutes('daily_balance') / 60
  }

  /** Hours, by the work schedule. */
  get expected(): number {
    return this.minutes('expected') / 60
  }

  /** Hours, by what is planned for this very day. */
  get estimated(): number {
    return this.estimatedMinutes / 60
  }

  /** The same in minutes. Worked out from the hours again, some lengths lack a minute. */
  get estimatedMinutes(): number {
    return this.minutes('estimated')
  }

  /** Minutes */
  get tracked(): number {
    return this.minutes('tracked')
  }

  /** Minutes */
  get worked(): number {
    return this.minutes('worked')
  }

  /** Minutes */
  get breakMinutes(): number {
    return this.minutes('break_minutes')
  }

  /** Hours */
  get estimatedOrDefault(): number {
    return [this.estimated, this.expected].find(hours => hours > 0) ?? DEFAULT_DAILY_HOURS
  }

  /** Whether a shift that has run for so many minutes must have been forgotten. */
  exceedsWithForgotClockOutDuration(
    openMinutes: number,
    toleranceMinutes: number,
    overtimeMinutes: number,
  ): boolean {
    return this.tracked + openMinutes > this.estimatedMinutes + toleranceMinutes + overtimeMinutes
  }

  private minutes(name: MinutesName): number {
    return Number(this.get(name) ?? 0)
  }
}

export class ScheduleDistributionCollection extends Collection<ScheduleDistributionModel> {
  override url() {
    return '/attendance/schedule_distributions'
  }

  override model() {
    return ScheduleDistributionModel
  }

  get current(): ScheduleDistributionModel | undefined {
    const { currentId } = employeeStore()
    return currentId ? this.find({ employee_id: currentId }) : undefined
  }
}

export const scheduleDistributionStore = createSingleton(ScheduleDistributionCollection, {
  emptiedAtLogout: true,
})
