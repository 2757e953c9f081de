import { useState } from 'react'

import { useAsyncData, useDebounce } from '@/core/hooks'
import { ErrorLogger } from '@/core/logging'
import { clearGooglePlacesApiKey } from '@/core/storage'

import { getApiKey } from './getApiKey'
import { GoogleService, type PlaceDetails, type Prediction } from './GoogleService'

interface AutocompleteOptions {
  /** So many letters are worth a search. */
  minLength?: number
  /** Milliseconds without typing before it starts. */
  debounce?: number
  language?: string
}

/** Stands for what was typed, where nobody knows a place of that name. */
const asTyped = (text: string): Prediction => ({ description: text, place_id: text })

export const isAsTyped = ({ description, place_id }: Prediction) => description === place_id

async function search(term: string, language: string): Promise<readonly Prediction[]> {
  const key = await getApiKey()
  if (!key) throw new Error('Google Places API key is missing')
  const answer = await GoogleService.search(term, { key, language })
  if (answer.status !== 'OK') throw new Error(answer.error_message ?? answer.status)
  return answer.predictions
}

/** Looks for places while somebody types. When the service can't help, what was typed is the only choice. */
export function useGoogleAutocomplete({
  minLength = 2,
  debounce = 500,
  language = 'en',
}: AutocompleteOptions = {}) {
  const [term, setTerm] = useState('')
  const [locationResults, setLocationResults] = useState<readonly Prediction[]>([])
  // An emptied search waits as well: a place that was just chosen is still looked up among these.
  const settledTerm = useDebounce<string | undefined>({ value: term, delay: debounce, notDelayIf: undefined })

  const { loading } = useAsyncData(
    async isLatest => {
      if (!settledTerm || settledTerm.length < minLength) return setLocationResults([])
      try {
        const predictions = await search(settledTerm, language)
        if (isLatest()) setLocationResults(predictions)
      } catch (error) {
        if (isLatest()) setLocationResults([asTyped(settledTerm)])
        ErrorLogger.trackError(error)
        await clearGooglePlacesApiKey() // it may have been withdrawn; the platform has the new one
      }
    },
    [settledTerm],
  )

  const searchDetails = async (placeId: string): Promise<PlaceDetails | undefined> => {
    const key = await getApiKey()
    if (!key) return undefined
    return GoogleService.searchDetails(placeId, { key, language })
  }

  const isSearching = loading || (term !== settledTerm && term.length >= minLength)
  return { locationResults, isSearching, term, setTerm, searchDetails }
}
