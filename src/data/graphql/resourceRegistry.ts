/**
 * What the platform's schema offers at its root: the namespaces, and in each the finders, fields that answer one
 * record by its `id`. The cache builds its rules from it.
 */
const findersByNamespace = {
  accountSettings: 'category setting',
  activityLog: 'log',
  analytics: '',
  apiCore: 'access company',
  apiPublic: '',
  approvals:
    'approvalFlow approvalGroup approvalGroupMembership materializedApprovalStepApprover ' +
    'materializedApprovalsFlow rulesConfiguration',
  ats:
    'answer application applicationPhase assessment candidate candidateEmailAction candidateSource ' +
    'company conversation cvBulkUpload evaluationForm feedback hiringPhase hiringStage integration ' +
    'interview interviewAttendee jobPosting message messageTemplate openApplicationSetting question ' +
    'referral rejectionReason relatedJobPosting requisition tag',
  attendance:
    'aggregatedBalance aggregatedWorkedTime balance balanceBreakdown breakConfiguration ' +
    'breakDurationRule breakSetting companySettingsVersion compensation customTimeRangeCategory ' +
    'editTimesheetRequest employeesPolicy employeesSetting estimatedTime overtimePool overtimeRequest ' +
    'reviewsStat shift shiftLocation workedTime',
  auditLog: '',
  authentication: 'domain',
  automations: '',
  banking:
    'account bankAccount bankAccountMembership card cardLimit cardPayment cardholder consent dispute ' +
    'institution onboarding payment paymentExecution payoutBankAccount providerConfiguration ' +
    'reconciliation reconciliationSuggestion transaction transfer',
  billing: 'churnRequest subscription',
  bookkeepersManagement:
    'bookkeeper bookkeeperCompany bookkeeperCustomer incidence incidenceRule incidenceRuleEvaluation ' +
    'taskDocument taskType',
  calendar: 'calendarEvent',
  coffreFortNumerique: '',
  cognito: 'samlProvider',
  companies: 'featureAvailability gender legalEntity moduleAvailability',
  companyPage: 'companyValue perk',
  competencies: 'competency competencyGroup competencyOption',
  complaints: '',
  contracts:
    'compensation contractVersion contractVersionRequest frenchContractType frenchLevel frenchMutual ' +
    'frenchProfessionalCategory frenchStep frenchWorkType germanContractType payrollPolicy ' +
    'portugueseContractType spanishA3innuvaJobPosition spanishCnoOccupation spanishContractType ' +
    'spanishContributionType spanishEducationLevel spanishProfessionalCategory spanishWorkingDayType ' +
    'taxonomy terminationType',
  contractsImporter: '',
  cronofyScheduling: 'calendarSync',
  customFields: 'field option resourceField value',
  customResources: 'schema value',
  dashboard: 'widget widgetsConfiguration',
  documents: 'document folder template uploadProcessDocument uploadProcessOperation',
  employeeOnboarding: '',
  employeeUpdates: 'absence contractChange newHire personalChange summary termination',
  employees: 'employee',
  engagementInsights: '',
  enps: '',
  esignature: '',
  expenses:
    'card category expensable expensableCategory expensableGroup expensableGroupsSetting expense ' +
    'mileage perDiem perDiemRate rateConfiguration signedDocumentsTerm',
  features: 'featureMembership',
  feedbacks: 'feedbackEntry feedbackRequest',
  finance:
    'account accountingSetting budget budgetAllocation budgetMovement costCenter customCategory ' +
    'customDimension customDimensionValue financialCost inbox invoice invoiceAssociation ' +
    'journalDraftEntry journalDraftLine journalEntry journalLine ledgerAccountResource message ' +
    'payrollSummaryImport pendingActionsSummary spendingPolicy spendingPolicyRule ' +
    'spendingPolicyRuleConfiguration spendingPolicyRuleGroup taxRate taxType vendor',
  financeInsights: '',
  forms: 'answer',
  goals: 'employee employeeCycleProgress metric metricGroup metricGroupWeight metricValue',
  holidays: 'companyHoliday',
  importers: 'field importerActivity importerProcess',
  integrationsBase: '',
  integrationsDoctorChat: '',
  integrationsIndeed: 'account application jobPosting',
  integrationsInfojobs: 'offer',
  intercom: '',
  itManagement: 'customSoftware employee employeeSoftwareMembership software softwarePayment softwareSetup',
  jobCatalog:
    'employeesSalaryRangesConformance expectation level role roleSalaryRangesConformance salaryRange',
  kudos: '',
  locations: 'location workArea',
  marketing: '',
  marketplace: 'integrationCountry',
  modules: 'datoModule',
  notifications: 'inboxNotification',
  nps: 'surveyResponse surveyResponseIntent widgetVisibility',
  onboarding: '',
  onboardingImporter: '',
  oneOnOnes: 'meeting oneOnOne talkingPoint task',
  openAi: 'feedback',
  payroll:
    'concept payrollDocument payrollSummaryImport policy policyPeriod reimbursableSupplementTaxonomy ' +
    'resultConceptItem resultConceptItemSummary resultConceptTotal resultLabelConceptMapping ' +
    'resultValidationFormula supplement supplementBulkImport supplementDescription supplementInsight ' +
    'supplementObservation supplementValidation',
  payrollEmployees: 'employeeDataSchema identifier',
  payrollExporter: 'export',
  payrollIntegrations: '',
  payrollIntegrationsA3innuva: 'leaveType tariffGroup',
  peopleChart: 'structure',
  performance:
    'agreement companyEmployeeScoreScale employeeScoreScale managerInsight report reportOverview ' +
    'reviewEmployeeScore reviewEvaluation reviewEvaluationCategorical reviewProcess ' +
    'reviewProcessAnalytic reviewProcessScoreMetadatum reviewProcessStat reviewProcessTarget ' +
    'reviewProcessTemplate reviewQuestionnaireByStrategy targetInsight targetManager',
  performanceCycles: 'cycle',
  performanceReviews: 'review',
  permissions: 'permissionGroup roleTemplate',
  positions: 'position',
  posts: 'comment group post',
  processes:
    'action actionConfiguration item materializedAction materializedItem materializedProcess ' +
    'materializedStep process resourceRelationship step taskConfiguration taskConfigurationFile ' +
    'taskConfigurationSignatureDocument template',
  procurement: 'purchaseOrder purchaseRequest type',
  productUpdates: 'shareableEmployee subscription update updateModule waitlist',
  projectManagement:
    'expenseRecord favouriteProject fixedCostPlanning fixedTimeBudget flexibleTimeRecord ' +
    'flexibleTimeRecordComment imputableProject project projectCostBreakdownChartPoint ' +
    'projectCostChartPoint projectCostDistributionChartPoint projectRole projectTask projectWorker ' +
    'projectWorkerCostHistoryRecord spendingInsight subproject timeRecord',
  public: 'customerSupportDetail',
  publicVideos: '',
  reports: 'attribute report',
  reviews: '',
  securitySettings: 'companyConfig',
  shiftManagement: 'coveragesByDay defaultShift leave shift shiftConfiguration swapShift template',
  spaceControl: 'booking workSpace',
  surveys: '',
  tasks: 'task taskFile unsafeAccess uploadDocumentTaskFile',
  teams: 'membership team',
  timeBalance: 'timePeriodDetail',
  timeInsights: 'inconsistency',
  timePlanning: 'employeeDateRangeEstimatedTime plannedBreak',
  timeSettings: 'breakConfiguration customTimeRangeCategory',
  timeoff:
    'allowance allowanceIncidence allowanceStat blockedPeriod currentPolicyAssignment leave leaveType ' +
    'policy policyAssignment upcomingLeave',
  trainings:
    'category event feedback learningPlatform reminder session sessionAccessMembership ' +
    'sessionAttendance sessionFile sessionRelatorioUnicoField training trainingClass trainingClassFile ' +
    'trainingClassMembership trainingFile trainingForm trainingMembership trainingRequest',
  trial: 'trialEmployee',
  universalExports: 'configuration',
  upsell: 'accountManagerInfo discoverabilityWidget modulesDiscovery',
  users: '',
  workSchedule: 'dayConfiguration overlapPeriod schedule',
}

/**
 * Taken from the table's keys and not from the finders below, so a namespace is listed whether or
 * not it offers a finder. The names keep the table's order and spelling, such as `tasks` or
 * `shiftManagement`. The result is a plain `string[]`: TypeScript doesn't know the single names,
 * and a misspelt one in a comparison goes unnoticed by the compiler.
 */
export const RESOURCE_REGISTRY_NAMESPACES = Object.keys(findersByNamespace)

/**
 * Changes the first letter and leaves the rest, so inner capitals survive: `taskFile` becomes
 * `TaskFile`, and `timeoff` becomes `Timeoff`, not `TimeOff`. An ordinary capitalising function
 * that lowers the other letters would give `Taskfile` and so a type name that matches no such
 * type. An empty name comes back empty, without an error.
 */
const capitalised = (name: string) => name.charAt(0).toUpperCase() + name.slice(1)

/**
 * One finder as a flat row, with all its names worked out from a namespace and a field name. For
 * `taskFile` in `tasks` it holds `tasks` as namespace and root type, `TasksTaskFile` as record
 * type and `taskFile` as field. The record type comes first in a cache key like `TasksTask:8`, the
 * form in which `readRecord` looks records up, so it has to match the schema's `__typename` to the
 * letter. A type whose name doesn't follow this pattern can't be expressed by the table.
 */
export interface Finder {
  /**
   * The key from the table, equal to `rootTypeName` for the finders built here. One says where the
   * finder is listed, the other which type carries the field.
   */
  namespace: string
  /** The type that the finder is a field of: a namespace's type bears the namespace's own name. */
  rootTypeName: string
  /** The type of the record that it answers. */
  typeName: string
  /**
   * Spelled as in the table, with its small first letter. It isn't unique by itself: `category` is
   * a finder in `accountSettings`, `expenses` and `trainings`, and `employee` in `employees`,
   * `goals` and `itManagement`. Look a finder up by its namespace or root type together with this
   * name, or by `typeName`, which has the namespace in front.
   */
  fieldName: string
}

/**
 * Built once, when the module loads. Each namespace's text is split at its spaces and `flatMap`
 * joins the results into one list in the table's order: `membership team` under `teams` gives two
 * finders, for `TeamsMembership` and `TeamsTeam`. The filter drops the empty names that come from
 * a text without names or from a doubled space. Where a text runs over several lines, each piece
 * but the last must end with a space; otherwise the last name of one line and the first of the
 * next fuse into a single finder, and nothing here would report it.
 */
export const RESOURCE_REGISTRY_FINDERS: Finder[] = Object.entries(findersByNamespace).flatMap(
  ([namespace, fieldNames]) =>
    fieldNames
      .split(' ')
      .filter(Boolean)
      .map(fieldName => ({
        namespace,
        rootTypeName: namespace,
        typeName: capitalised(namespace) + capitalised(fieldName),
        fieldName,
      })),
)
