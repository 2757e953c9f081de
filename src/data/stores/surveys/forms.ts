import { createSingleton } from '@/core/state'
import { Collection, Model } from '@/data/rest'

interface FormAttributes {
  id: number
  name: string
  description: string
  anonymous: boolean
}

interface SurveyFormAttributes extends FormAttributes {
  question_groups_count: number
}

/** A survey, of which everybody gets their own set of questions. */
export class SurveyFormModel extends Model<SurveyFormAttributes> {
  static urlRoot = '/surveys/mobile/v1/surveys'

  get isAnonymous() {
    return this.get('anonymous')
  }
}

export class SurveyFormsCollection extends Collection<SurveyFormModel> {
  override url() {
    return SurveyFormModel.urlRoot
  }

  override model() {
    return SurveyFormModel
  }
}

export const surveyStore = createSingleton(SurveyFormsCollection, { emptiedAtLogout: true })

export class PerformanceReviewModel extends Model<FormAttributes> {
  static urlRoot = '/performance_reviews/mobile/v1/performance_reviews'

  get isAnonymous() {
    return this.get('anonymous')
  }
}

export class PerformanceReviewsCollection extends Collection<PerformanceReviewModel> {
  override url() {
    return PerformanceReviewModel.urlRoot
  }

  override model() {
    return PerformanceReviewModel
  }
}

export const performanceReviewStore = createSingleton(PerformanceReviewsCollection, { emptiedAtLogout: true })

interface EnpsFormAttributes extends Omit<FormAttributes, 'anonymous'> {
  /** When the poll is held again; until then this one stays open. */
  next_cycle: string
}

/** A poll on how likely people are to recommend the company as a place to work. */
export class EnpsFormModel extends Model<EnpsFormAttributes> {
  static urlRoot = '/enps/mobile/v1/enps/forms'
}

export class EnpsFormsCollection extends Collection<EnpsFormModel> {
  override url() {
    return EnpsFormModel.urlRoot
  }

  override model() {
    return EnpsFormModel
  }
}

export const enpsStore = createSingleton(EnpsFormsCollection, { emptiedAtLogout: true })
