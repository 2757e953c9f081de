export { CompetencyModel, competencyStore } from './competencies'
export { CompetencyOptionModel, competencyOptionsStore } from './competencyOptions'
export {
  EnpsFormModel,
  enpsStore,
  PerformanceReviewModel,
  performanceReviewStore,
  SurveyFormModel,
  surveyStore,
} from './forms'
export { GroupModel, groupStore } from './groups'
export {
  QuestionGroupModel,
  questionGroupStore,
  QuestionSet,
  type CompetencyAssessment,
} from './questionGroups'
export {
  areAnswersComplete,
  createQuestionModel,
  QuestionModel,
  QuestionType,
  RatingQuestionModel,
  ScoreTypes,
  SingleChoiceQuestionModel,
  type Answers,
  type QuestionAttributes,
} from './questions'
