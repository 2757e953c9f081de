/*
 * Loads the current contract and hands it out as a model, together with the state of its loading.
 * The country picks the first query; its answer goes to a second hook, which looks up the names
 * behind the ids, and both end up in a ReferenceContractModel. The model is there once the
 * contract is, and is built again when the names arrive.
 */
import type { TypedDocumentNode } from '@apollo/client'
import { useMemo, useState } from 'react'

import { useDay } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { useCurrentEmployeeContractCountry } from '@/data/context'
import { useAnswer } from '@/data/graphql'
import { FrenchCurrentReferenceContractDocument } from '@/data/graphql/generated/operations/FrenchCurrentReferenceContract'
import { GermanCurrentReferenceContractDocument } from '@/data/graphql/generated/operations/GermanCurrentReferenceContract'
import { PortugueseCurrentReferenceContractDocument } from '@/data/graphql/generated/operations/PortugueseCurrentReferenceContract'
import { RegularCurrentReferenceContractDocument } from '@/data/graphql/generated/operations/RegularCurrentReferenceContract'
import { SpanishCurrentReferenceContractDocument } from '@/data/graphql/generated/operations/SpanishCurrentReferenceContract'

import { type ReferenceContractData, ReferenceContractModel } from './ReferenceContractModel'
import { useReferenceContractExtraInfo } from './useReferenceContractExtraInfo'

/**
 * The shape that the queries of all countries share, so one call can read whichever was sent.
 */
interface Answer {
  apiCore: {
    currents: readonly { employee: { referenceContract: ReferenceContractData | null } | null }[]
  } | null
}

/**
 * Derived from the hook, so a country added there has to get a query below before the code
 * compiles.
 */
type Country = NonNullable<ReturnType<typeof useCurrentEmployeeContractCountry>>

/** Each asks for the fields that only contracts of its country have. */
const queries: Record<Country, TypedDocumentNode<Answer, Record<string, never>>> = {
  es: SpanishCurrentReferenceContractDocument,
  fr: FrenchCurrentReferenceContractDocument,
  de: GermanCurrentReferenceContractDocument,
  pt: PortugueseCurrentReferenceContractDocument,
  other: RegularCurrentReferenceContractDocument,
}

/** The signed-in person's contract that is in force. */
export function useReferenceContract() {
  const country = useCurrentEmployeeContractCountry()
  // A hook must run on every render, so the regular query fills the place while the country isn't
  // known, and skip holds it back.
  const contract = useAnswer(queries[country ?? 'other'], { variables: {}, skip: !country })
  // Undefined without an answer or an employee, null for an employee without a contract; either
  // way there is no model.
  const data = contract.data?.apiCore?.currents[0]?.employee?.referenceContract
  const extraInfo = useReferenceContractExtraInfo({ referenceContractData: data })
  const names = extraInfo.referenceContractExtraInfo

  // Neither the day nor t is passed to the model; they are read here so that a change in one of
  // them rebuilds it.
  const day = useDay()
  const { t } = useTranslation()
  const referenceContract = useMemo(
    () => (data ? new ReferenceContractModel(data, names) : undefined),
    // It holds texts of this day and in this language.
    // eslint-disable-next-line react-hooks/exhaustive-deps
    [data, names, day, t],
  )

  // Kept apart from loading, so a refresh asked for by hand can be told from the first load.
  const [refreshing, setRefreshing] = useState(false)
  const refresh = async () => {
    setRefreshing(true)
    // Both are asked at once, and the flag stays up until the slower one is done.
    await Promise.all([contract.retry(), extraInfo.retry()])
    setRefreshing(false)
  }

  return {
    referenceContract,
    refresh,
    refreshing,
    loading: contract.loading || extraInfo.loading,
    hasFailed: contract.hasFailed,
    /** The contract is there, but not what its country's ids stand for. */
    areNamesMissing: extraInfo.hasFailed,
    /** It could not be asked for again. */
    isOutdated: contract.isOutdated || extraInfo.isOutdated,
  }
}
