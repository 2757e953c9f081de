/*
 * Looks up the names behind the ids that a contract holds. getQuestion picks a query and its ids
 * by the contract's country, ask turns them into variables, and the hook passes the result to
 * useAnswer. Without a contract, or for a country that getQuestion doesn't list, the request is
 * skipped.
 */
import type { TypedDocumentNode } from '@apollo/client'

import { useAnswer } from '@/data/graphql'
import { FrenchCurrentReferenceContractExtraInfoDocument } from '@/data/graphql/generated/operations/FrenchCurrentReferenceContractExtraInfo'
import { GermanCurrentReferenceContractExtraInfoDocument } from '@/data/graphql/generated/operations/GermanCurrentReferenceContractExtraInfo'
import { PortugueseCurrentReferenceContractExtraInfoDocument } from '@/data/graphql/generated/operations/PortugueseCurrentReferenceContractExtraInfo'
import { SpanishCurrentReferenceContractExtraInfoDocument } from '@/data/graphql/generated/operations/SpanishCurrentReferenceContractExtraInfo'

import type { ReferenceContractData, ReferenceContractExtraInfo } from './ReferenceContractModel'

interface Answer {
  contracts: ReferenceContractExtraInfo | null
}

/**
 * Variable names are loosened to plain strings here, so the questions of different countries fit
 * one type and one useAnswer call.
 */
interface Question {
  query: TypedDocumentNode<Answer>
  variables: Record<string, number>
}

/** Every variable is required. Where the contract names no record, this finds none. */
const NO_ID = -1

/**
 * The ids are typed by the query's own variables, so they are checked here, before Question
 * loosens them. A contractTypeId of null or undefined is sent as -1, while an id of 0 is kept.
 */
const ask = <Variables extends Record<string, number>>(
  query: TypedDocumentNode<Answer, Variables>,
  ids: { [name in keyof Variables]: number | null | undefined },
): Question => ({
  query: query as TypedDocumentNode<Answer>,
  variables: Object.fromEntries(Object.entries(ids).map(([name, id]) => [name, id ?? NO_ID])),
})

function getQuestion(contract: ReferenceContractData): Question | undefined {
  // Variables carry no country prefix, so contractTypeId is filled from the Spanish, German or
  // Portuguese field depending on the case. There is no default: another country gives undefined,
  // which means there is nothing to ask.
  switch (contract.country) {
    case 'es':
      return ask(SpanishCurrentReferenceContractExtraInfoDocument, {
        professionalCategoryId: contract.esProfessionalCategoryId,
        contractTypeId: contract.esContractTypeId,
        workingDayTypeId: contract.esWorkingDayTypeId,
        educationLevelId: contract.esEducationLevelId,
        contributionTypeId: contract.esContributionTypeId,
        cnoOccupationId: contract.esCnoOccupationId,
      })
    case 'fr':
      return ask(FrenchCurrentReferenceContractExtraInfoDocument, {
        levelId: contract.frLevelId,
        mutualId: contract.frMutualId,
        professionalCategoryId: contract.frProfessionalCategoryId,
        stepId: contract.frStepId,
        workTypeId: contract.frWorkTypeId,
      })
    case 'de':
      return ask(GermanCurrentReferenceContractExtraInfoDocument, {
        contractTypeId: contract.deContractTypeId,
      })
    case 'pt':
      return ask(PortugueseCurrentReferenceContractExtraInfoDocument, {
        contractTypeId: contract.ptContractTypeId,
      })
  }
}

/** Stands in while there is nothing to ask; a hook can't go without a query. */
const unasked = ask(GermanCurrentReferenceContractExtraInfoDocument, { contractTypeId: null })

/** The names behind the ids of the contract's own country; other countries have none. */
export function useReferenceContractExtraInfo({
  referenceContractData: contract,
}: {
  referenceContractData: ReferenceContractData | null | undefined
}) {
  // A contract may arrive after the first render, so the question can be missing at first and turn
  // up later.
  const question = contract ? getQuestion(contract) : undefined
  const { query, variables } = question ?? unasked
  // Skip depends on the question and not on the query, since unasked is a complete query that
  // would otherwise be sent with an id of -1.
  const { data, ...answer } = useAnswer(query, { variables, skip: !question })
  // The rest of the answer is passed on as it came, so a caller can combine its loading, failure
  // and retry with those of the contract.
  return { ...answer, referenceContractExtraInfo: data?.contracts }
}
