interface Situation {
  /** The company lets people ask for changes of their timesheet. */
  isApprovalOffered: boolean
  /** This person's changes have to be asked for. */
  hasEditTimesheetAuthorization: boolean
  isNew: boolean
  isWorkable: boolean
  /** It has no end. Giving it one in the form counts at once. */
  isOpen: boolean
  /** Somebody has looked through the day. */
  isReviewed: boolean
  canEditShifts: boolean
  canEditProjects: boolean
  isLatestOpen: boolean
  exceedsThreshold: boolean
}

/** What may be done with an entry, and how. It is asked anew while the entry is edited. */
export function getShiftRules({
  hasEditTimesheetAuthorization,
  isOpen,
  isReviewed,
  canEditShifts,
  canEditProjects,
  exceedsThreshold,
  ...situation
}: Situation) {
  const needsApproval = situation.isApprovalOffered && hasEditTimesheetAuthorization
  const isReadOnly = isReviewed || !canEditShifts || (isOpen && needsApproval && !exceedsThreshold)
  const canSendForApproval = isOpen
    ? canEditProjects && situation.isWorkable
    : !situation.isLatestOpen || exceedsThreshold
  const canSave = !hasEditTimesheetAuthorization && !isReviewed && (canEditShifts || canEditProjects)
  return {
    needsApproval,
    /** What runs can be closed and changed without asking. */
    isSavedDirectly: !needsApproval || isOpen,
    isReadOnly,
    showsSave: (needsApproval && canSendForApproval) || canSave,
    canDelete: !situation.isNew && !isReadOnly,
  }
}

interface Changes {
  /** Anything that may need an approval. */
  isShiftFieldChanged: boolean
  isProjectChanged: boolean
  isWorkplaceChanged: boolean
}

type Entry = Pick<Situation, 'isNew' | 'isWorkable' | 'isOpen' | 'canEditProjects'>
type Rules = Pick<ReturnType<typeof getShiftRules>, 'needsApproval' | 'isReadOnly'>

export type WayOfSaving = 'request' | 'project' | 'direct'

/**
 * The way that the form's content takes: to a manager, to the project alone, or straight into the timesheet.
 * Projects and workplaces never need an approval.
 */
export function getWayOfSaving(
  { isNew, isWorkable, isOpen, canEditProjects }: Entry,
  { needsApproval, isReadOnly }: Rules,
  { isShiftFieldChanged, isProjectChanged, isWorkplaceChanged }: Changes,
): WayOfSaving {
  if (needsApproval && (!isWorkable || isNew || (isShiftFieldChanged && !isOpen))) return 'request'
  if (!canEditProjects) return 'direct'
  if (isReadOnly) return 'project'
  const isShiftChanged = isWorkplaceChanged || (isOpen && isShiftFieldChanged)
  return needsApproval && isProjectChanged && !isShiftChanged ? 'project' : 'direct'
}
