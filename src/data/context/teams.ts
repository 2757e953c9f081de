/*
 * Wraps a cached team record in a small model; without a record, the lookup hands back the empty
 * result itself.
 */
import { TeamFragmentDoc, type TeamFragment } from '@/data/graphql/generated/fragments/Team'

import { readRecord, type MaybeId } from '@/data/graphql'

export class TeamModel {
  readonly id
  readonly name

  constructor({ id, name }: TeamFragment) {
    this.id = id
    this.name = name
  }
}

export function getTeamById(id: MaybeId) {
  const record = readRecord(TeamFragmentDoc, 'TeamsTeam', id)
  return record && new TeamModel(record)
}
