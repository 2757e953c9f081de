/// <reference types="expo/types" />
import { readStories } from './readStories'

/** The order in which the catalogue opens; every other group follows by the alphabet. */
const FIRST_GROUPS = [
  'Announcement',
  'BlankSlate',
  'Button',
  'Button Use Cases',
  'Callout',
  'Callout Use Cases',
  'Modal',
  'SelectableListItem',
  'TextField',
  'Action Modal',
  'FormSelector',
  'SelectableList',
  'First level screens',
  'Second & Third level screens',
  'Foundations',
]

/**
 * Unlisted groups get 15, the length of the list, and so come after "Foundations" at 14; the bare
 * -1 would put them first.
 */
const position = (group: string) => {
  const index = FIRST_GROUPS.indexOf(group)
  return index < 0 ? FIRST_GROUPS.length : index
}

const files = require.context('..', true, /\.stories\.tsx$/)

/**
 * Sorting is stable, so within a group the stories keep the order of their paths and, within a
 * file, of its exports.
 */
export const stories = files
  .keys()
  .sort()
  .flatMap(path => readStories(files<Record<string, unknown>>(path)))
  .sort((one, other) => position(one.group) - position(other.group) || one.group.localeCompare(other.group))
