import { useAsyncData } from '@/core/hooks'
import { requireSuccess } from '@/data/http'
import { performanceReviewStore, QuestionSet, ScoreTypes } from '@/data/stores/surveys'

const scoreTypes: readonly unknown[] = Object.values(ScoreTypes)

/** What one person is asked about another, or about themselves. */
export class QuestionGroupModel extends QuestionSet {
  static urlRoot = '/performance_reviews/mobile/v1/questions'

  get survey() {
    return performanceReviewStore().get(this.get('surveys_form_id'))
  }

  get withoutCategoryWithoutType() {
    return this.withoutCategory.filter(({ questionScoreType }) => !questionScoreType)
  }

  get withoutCategoryWithScoreType() {
    return this.withoutCategory.filter(({ questionScoreType }) => scoreTypes.includes(questionScoreType))
  }

  get competenciesAssessments() {
    return this.get('competencies_assessments')
  }
}

/** Asked for anew on every visit, so that nothing of an earlier one shows. */
export function useQuestionGroup(id: number) {
  const { data: questionGroup, ...state } = useAsyncData(async () => {
    const group = new QuestionGroupModel({ id })
    requireSuccess(await group.fetch())
    return group
  }, [id])
  return { questionGroup, ...state }
}
