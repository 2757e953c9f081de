import { createSingleton } from '@/core/state'
import { Collection, Model } from '@/data/rest'

interface CategoryAttributes {
  id: number
  /** What goes back to the platform. */
  name: string
  icon: string
  i18n_label: string
}

/** An aspect of the product that could be better. */
export class NPSSurveyCategoryModel extends Model<CategoryAttributes> {}

export class NPSSurveyCategoriesCollection extends Collection<NPSSurveyCategoryModel> {
  override url() {
    return '/nps/survey_categories'
  }

  override model() {
    return NPSSurveyCategoryModel
  }
}

export const npsSurveyCategoriesStore = createSingleton(NPSSurveyCategoriesCollection, {
  emptiedAtLogout: true,
})

interface ResponseAttributes {
  id?: number
  /** 0 to 10; absent when nobody has pressed a star. */
  score?: number
  feedback: string
  survey: 'nps-recurring'
  source: 'mobile'
  /** The names of categories, in the order in which they were chosen. */
  selected_categories: string[]
}

export class NPSSurveyResponseModel extends Model<ResponseAttributes> {}

export class NPSSurveyResponsesCollection extends Collection<NPSSurveyResponseModel> {
  override url() {
    return '/nps/survey_responses'
  }

  override model() {
    return NPSSurveyResponseModel
  }
}

export const npsSurveyResponsesStore = createSingleton(NPSSurveyResponsesCollection, {
  emptiedAtLogout: true,
})
