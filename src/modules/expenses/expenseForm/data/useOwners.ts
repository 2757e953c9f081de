/*
 * Hooks that ask over GraphQL for people and for the company's legal entities. useOwner and
 * useOwners share one document: the first asks for a single id, the second goes through the pages
 * of a search. The state of each question is handed on beside its data.
 */
import { useAnswer, usePaginatedListQuery } from '@/data/graphql'
import {
  LegalEntitiesDocument,
  type LegalEntitiesQuery,
} from '@/data/graphql/generated/operations/LegalEntities'
import {
  OwnersDocument,
  type OwnersQuery,
  type OwnersQueryVariables,
} from '@/data/graphql/generated/operations/Owners'

/** Somebody who may have spent the money: whoever works for the company now. */
export type Owner = NonNullable<OwnersQuery['employees']>['employeesConnection']['nodes'][number]
type LegalEntity = NonNullable<LegalEntitiesQuery['companies']>['legalEntities'][number]

const toOwners = (owners: readonly Owner[]) => [...owners]
/**
 * One shared list, since a new [] on each render would look like a change to code that compares by
 * reference.
 */
const noLegalEntities: readonly LegalEntity[] = []

export function useOwner(id: number | undefined) {
  // An id of 0 counts as none, just like undefined.
  const { data, ...question } = useAnswer(OwnersDocument, { skip: !id, variables: { ids: id ? [id] : [] } })
  return { ...question, owner: data?.employees?.employeesConnection.nodes[0] }
}

export function useOwners({ skip, ...variables }: OwnersQueryVariables & { skip: boolean }) {
  const { items, ...list } = usePaginatedListQuery({
    query: OwnersDocument,
    root: 'employees',
    queryName: 'employeesConnection',
    variables: { ...variables, perPage: 50 },
    formatter: toOwners,
    skip,
  })
  return { ...list, owners: items }
}

export function useLegalEntities() {
  const { data, ...question } = useAnswer(LegalEntitiesDocument, {
    variables: {},
    fetchPolicy: 'cache-and-network',
  })
  return { ...question, legalEntities: data?.companies?.legalEntities ?? noLegalEntities }
}
