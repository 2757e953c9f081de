/*
 * Checks what may be done with an entry and which way its changes take, as one chain. Each case
 * lays a situation over a closed entry whose changes need approval, and judge shortens both
 * results to four words: whether it can be edited, what the button does, whether it can be
 * deleted, and the way of saving.
 */
import { getShiftRules, getWayOfSaving } from './shiftRules'

const closedShift = {
  isApprovalOffered: true,
  hasEditTimesheetAuthorization: true,
  isNew: false,
  isWorkable: true,
  isOpen: false,
  isReviewed: false,
  canEditShifts: true,
  canEditProjects: true,
  isLatestOpen: false,
  exceedsThreshold: false,
}
const running = { isOpen: true, isLatestOpen: true }
/**
 * The exceeded threshold lifts the lock that approval puts on a running entry. As it is still
 * open, it is saved directly and not asked for.
 */
const forgotten = { ...running, exceedsThreshold: true }
const free = { hasEditTimesheetAuthorization: false }
const nothing = { isShiftFieldChanged: false, isProjectChanged: false, isWorkplaceChanged: false }

const judge = (situation: object, changes: object = {}) => {
  const entry = { ...closedShift, ...situation }
  const { isReadOnly, showsSave, canDelete, isSavedDirectly, ...rules } = getShiftRules(entry)
  // The rules come from the same entry, so a case can't combine an entry with rules that don't fit
  // it. isReadOnly was taken out above and has to be put back.
  const way = getWayOfSaving(entry, { ...rules, isReadOnly }, { ...nothing, ...changes })
  return [
    isReadOnly ? 'read' : 'edit',
    showsSave ? (isSavedDirectly ? 'save' : 'ask') : '-',
    canDelete ? 'delete' : '-',
    way,
  ].join(' ')
}

const shift = { isShiftFieldChanged: true }
const project = { isProjectChanged: true }
const workplace = { isWorkplaceChanged: true }

// A changed workplace turns 'project' into 'direct', because the project's way would save the
// project alone. A changed shift field on a closed entry outweighs both and makes it a request.
test.each([
  // whoever may change their timesheet themselves
  [free, shift, 'edit save delete direct'],
  [{ ...free, isNew: true }, shift, 'edit save - direct'],
  [{ ...free, ...running }, shift, 'edit save delete direct'],
  [{ ...free, isReviewed: true }, project, 'read - - project'],
  [{ ...free, canEditShifts: false }, project, 'read save - project'],
  [{ ...free, canEditShifts: false, canEditProjects: false }, {}, 'read - - direct'],
  // whoever has to ask
  [{}, shift, 'edit ask delete request'],
  [{}, {}, 'edit ask delete direct'],
  [{}, project, 'edit ask delete project'],
  [{}, { ...shift, ...project }, 'edit ask delete request'],
  [{}, workplace, 'edit ask delete direct'],
  [{}, { ...workplace, ...project }, 'edit ask delete direct'],
  [{}, { ...workplace, ...shift }, 'edit ask delete request'],
  [{ isWorkable: false }, {}, 'edit ask delete request'],
  [{ isNew: true }, {}, 'edit ask - request'],
  [running, project, 'read save - project'],
  [{ ...running, canEditProjects: false }, {}, 'read - - direct'],
  [{ ...running, isWorkable: false }, {}, 'read - - request'],
  [forgotten, shift, 'edit save delete direct'],
  [forgotten, { ...shift, ...project }, 'edit save delete direct'],
  [{ ...forgotten, isOpen: false }, shift, 'edit ask delete request'],
  // the setting without the feature that belongs to it
  [{ isApprovalOffered: false }, shift, 'edit - delete direct'],
])('%j with %j: %s', (situation, changes, expected) => {
  expect(judge(situation, changes)).toBe(expected)
})
