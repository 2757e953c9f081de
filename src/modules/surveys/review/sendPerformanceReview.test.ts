/*
 * Checks the arguments with which a performance review reaches `rpc`. Each assessment that was
 * handed in goes out again with the option chosen for its competency, and without a list the body
 * has no such key.
 */
import { QuestionGroupModel } from './questionGroup'
import { sendPerformanceReview } from './sendPerformanceReview'

const assess = (id: number, competency_id: number) => ({
  id,
  assessment_group_id: 9,
  competency_id,
  competency_option_id: 77,
  description: 'As received',
})

test.each([
  ['none', undefined, undefined],
  ['an empty list', [], []],
  [
    'two of one competency, and one that has no scale',
    [assess(1, 5), assess(2, 5), assess(3, 6)],
    [
      { ...assess(1, 5), competency_option_id: '2' },
      { ...assess(2, 5), competency_option_id: '2' },
      { ...assess(3, 6), competency_option_id: undefined },
    ],
  ],
])(
  'of the assessments that the platform asks for it gets back: %s',
  async (_case, currentAssessments, sent) => {
    const questionGroup = new QuestionGroupModel({ id: 4 })
    const rpc = jest.spyOn(questionGroup, 'rpc').mockResolvedValue({})
    await sendPerformanceReview({
      questionGroup,
      rawAnswers: { 301: 'Much' },
      assessmentsAnswers: { 5: '2' },
      currentAssessments,
    })
    const body = { surveys_question_group_id: 4, answers: { 301: 'Much' }, is_draft: false }
    // The third row leaves competency 6 unanswered. `toEqual` takes an undefined property for a
    // missing one, so that row passes whether `competency_option_id` is there as undefined or left
    // out.
    expect(rpc.mock.lastCall?.slice(0, 2)).toEqual([
      'create_values',
      sent ? { ...body, competencies_assessments: sent } : body,
    ])
  },
)
