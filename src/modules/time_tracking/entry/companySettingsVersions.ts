/*
 * Loads the company's settings for a given day into one shared collection and answers whether work
 * after midnight counts for the day on which the shift began. The hook asks the store with the
 * date and hands out the last model that the store then holds, together with the state of the
 * question. The model compares its raw method string with the known ones. The store is shared by
 * all callers and emptied at logout.
 */
import { useAsyncData } from '@/core/hooks'
import { createSingleton } from '@/core/state'
import { unlessRefused } from '@/data/http'
import { CacheableCollection, Model } from '@/data/rest'

/** For which day the company counts work that goes on after midnight. */
export const OVERNIGHT_SHIFTS_CALCULATION_METHODS = {
  LEGACY: 'legacy',
  BEGINNING_SHIFT: 'beginning_shift',
  CALENDAR_DAY: 'calendar_day',
} as const

interface CompanySettingsVersionAttributes {
  id: number
  overnight_shifts_calculation_method: string
}

const PATH = '/attendance/company_settings_versions'

export class CompanySettingsVersionModel extends Model<CompanySettingsVersionAttributes> {
  static urlRoot = PATH

  get overnight_shifts_calculation_method() {
    return this.get('overnight_shifts_calculation_method')
  }

  overnightMethodIsBeginningShift(): boolean {
    return this.overnight_shifts_calculation_method === OVERNIGHT_SHIFTS_CALCULATION_METHODS.BEGINNING_SHIFT
  }
}

export class CompanySettingsVersionCollection extends CacheableCollection<CompanySettingsVersionModel> {
  override url() {
    return PATH
  }

  override model() {
    return CompanySettingsVersionModel
  }
}

export const companySettingsVersionStore = createSingleton(CompanySettingsVersionCollection, {
  emptiedAtLogout: true,
})

/** The company's settings as they were on a day; nothing where the platform refuses them. */
export function useCompanySettingsVersion({ date }: { date: string }) {
  const { data: companySettingsVersion, ...question } = useAsyncData(async () => {
    const answer = await unlessRefused(companySettingsVersionStore().fetch({ data: { date } }))
    // Without an answer the store is not read, so a version left there by an earlier question is
    // not handed out. An empty collection gives undefined as well.
    return answer && companySettingsVersionStore().models.at(-1)
  }, [date])
  return { ...question, companySettingsVersion }
}
