import { computed } from 'mobx'

import { createSingleton } from '@/core/state'
import { Collection, Model } from '@/data/rest'

import { surveyStore } from './forms'
import { groupStore } from './groups'
import { createQuestionModel, type QuestionAttributes, type QuestionModel } from './questions'

interface PersonAttributes {
  id: number
  full_name?: string
  avatar?: string | null
  job_title?: string | null
}

/** A competency that somebody is to be assessed in. */
export interface CompetencyAssessment {
  id: number
  assessment_group_id: number
  competency_id: number
  competency_option_id?: number | string | null
  description?: string | null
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
  /** Only reviews have them. */
  competencies_assessments?: readonly CompetencyAssessment[]
  answered_at?: string | null
}

/** One person's set of questions, whatever it belongs to. Their answers are sent as its action "create_values". */
export abstract class QuestionSet extends Model<QuestionGroupAttributes> {
  /** The same questions until the platform sends others, so that nobody's half-typed answer is rendered anew. */
  private readonly asked = computed(() => (this.get('questions') ?? []).map(createQuestionModel), {
    keepAlive: true,
  })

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

export class QuestionGroupModel extends QuestionSet {
  static urlRoot = '/surveys/mobile/v1/questions'

  get survey() {
    return surveyStore().get(this.get('surveys_form_id'))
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
