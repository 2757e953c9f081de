import { computed } from 'mobx'

import { createSingleton } from '@/core/state'
import { Collection, Model } from '@/data/rest'

import { surveyStore } from './forms'
import { groupStore } from './groups'
import { createQuestionModel, type QuestionAttributes, type QuestionModel } from './questions'

interface PersonAttributes {
  id: number
  first_name?: string
  last_name?: string
  job_title?: string | null
}

interface QuestionGroupAttributes {
  id: number
  /** The survey, poll or review that the questions belong to. */
  surveys_form_id: number
  questions: readonly QuestionAttributes[]
  /** Whom the questions are about. */
  target: PersonAttributes
  respondent: PersonAttributes
  respondent_group_id: number | null
}

/** One person's set of questions. Their answers are sent as its action "create_values". */
export class QuestionGroupModel extends Model<QuestionGroupAttributes> {
  static urlRoot = '/surveys/mobile/v1/questions'

  /** The same questions until the platform sends others, so that nobody's half-typed answer is rendered anew. */
  private readonly asked = computed(() => (this.get('questions') ?? []).map(createQuestionModel), {
    keepAlive: true,
  })

  get survey() {
    return surveyStore().get(this.get('surveys_form_id'))
  }

  get questions(): readonly QuestionModel[] {
    return this.asked.get()
  }

  get withCategory(): QuestionModel[] {
    return this.questions.filter(({ surveysQuestionCategoryId }) => surveysQuestionCategoryId)
  }

  get withoutCategory(): QuestionModel[] {
    return this.questions.filter(({ surveysQuestionCategoryId }) => !surveysQuestionCategoryId)
  }

  get target() {
    return this.get('target')
  }

  get respondent() {
    return this.get('respondent')
  }

  get respondentGroup() {
    return groupStore().get(this.get('respondent_group_id'))
  }
}

export class QuestionGroupsCollection extends Collection<QuestionGroupModel> {
  override url() {
    return QuestionGroupModel.urlRoot
  }

  override model() {
    return QuestionGroupModel
  }
}

export const questionGroupStore = createSingleton(QuestionGroupsCollection, { emptiedAtLogout: true })
