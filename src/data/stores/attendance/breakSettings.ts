import { createSingleton } from '@/core/state'
import { Collection, Model } from '@/data/rest'

import { employeeStore } from '../people'

/** After so much work a break is due. */
interface DurationRule {
  /** Hundredths of an hour: 600 are 6 hours. */
  period_length: number
  /** Minutes */
  minimal_duration: number | null
}

interface BreakSettingAttributes {
  id: number
  attendance_employees_setting_id: number
  rest_time: boolean
  base_minimal_duration: number | null
  automatic_breaks: boolean
  manual_breaks: boolean
  duration_rules: DurationRule[]
}

const minutesOf = ({ period_length }: DurationRule) => (period_length * 60) / 100

export class BreakSettingModel extends Model<BreakSettingAttributes> {
  get restTimeEnabled(): boolean {
    return Boolean(this.get('rest_time'))
  }

  get baseMinimalDuration() {
    return this.get('base_minimal_duration')
  }

  get automaticBreakEnabled(): boolean {
    return Boolean(this.get('automatic_breaks'))
  }

  get manualBreakEnabled(): boolean {
    return Boolean(this.get('manual_breaks'))
  }

  /** That for the longest work comes first. */
  get durationRules(): DurationRule[] {
    return [...(this.get('duration_rules') ?? [])].sort(
      (one, other) => other.period_length - one.period_length,
    )
  }

  /** Whether a break of so many minutes is too short to count. */
  lessMinBreak(minutes: number): boolean {
    return this.manualBreakEnabled && this.restTimeEnabled && Number(this.baseMinimalDuration) > minutes
  }

  /** The minutes of break that somebody needs who has worked for so many minutes. */
  breakTimeRequired(workedMinutes: number): number {
    return this.durationRules.find(rule => workedMinutes >= minutesOf(rule))?.minimal_duration ?? 0
  }
}

export class BreakSettingCollection extends Collection<BreakSettingModel> {
  override readonly indexes = ['attendance_employees_setting_id']

  override url() {
    return '/attendance/break_settings'
  }

  override model() {
    return BreakSettingModel
  }

  get current(): BreakSettingModel | undefined {
    const settingId = employeeStore().current?.get('attendance_employees_setting_id')
    return settingId ? this.find({ attendance_employees_setting_id: settingId }) : undefined
  }
}

export const breakSettingStore = createSingleton(BreakSettingCollection, { emptiedAtLogout: true })
