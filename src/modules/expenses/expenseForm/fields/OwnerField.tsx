/*
 * Lets somebody pick the owner of an expense from a list that is searched and paged by query. The
 * first owner is asked for by id, and the legal entities must be there before the list is, because
 * their ids narrow it. A choice is kept in the field's own state and also handed to onChange.
 * Until the first owner and the legal entities have come there is a skeleton, and if the first
 * owner can't be loaded, a failure with a retry stands in place of the field.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useDebounce } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { lossOf } from '@/data/graphql'
import { CenteredMessage } from '@/orlim/atoms/CenteredMessage'
import { Skeleton } from '@/orlim/atoms/Skeleton'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { LoadFailure } from '@/orlim/molecules/LoadFailure'
import { MissingParts } from '@/orlim/molecules/MissingParts'
import { FormSelector } from '@/orlim/organisms/form/FormSelector'
import { FormSelectorType } from '@/orlim/organisms/formSelectorType'

import { useLegalEntities, useOwner, useOwners, type Owner } from '../data/useOwners'

interface OwnerFieldProps {
  /** The employee whose expense it is. */
  value: number | undefined
  /** Only those whose employer sits in this country are offered. */
  allowedCountry?: string
  disabled?: boolean
  onChange: (owner: Owner) => void
}

const OwnerSkeleton = () => (
  <View style={styles.skeleton}>
    <View style={styles.label}>
      <Skeleton shape="rect" height={dimensions.s16} />
    </View>
    <Skeleton shape="rect" height={dimensions.s48} />
    <View style={styles.legalEntity}>
      <Skeleton shape="rect" height={dimensions.s16} />
    </View>
  </View>
)

/** Who has spent the money. The company may have more people than fit on a page, so they come as somebody looks for them. */
export function OwnerField({ value, allowedCountry, disabled = false, onChange }: OwnerFieldProps) {
  const { t } = useTranslation()
  const [search, setSearch] = useState('')
  // A search waits 300 ms for the typing to stop, so that not each letter asks anew; an emptied
  // one counts at once.
  const settledSearch = useDebounce({ value: search, delay: 300, notDelayIf: '' })

  // Kept from the first render: when onChange leads to a new value, nobody is asked for again and
  // no skeleton returns. To show the owner of another expense, the field has to be mounted anew.
  const [firstValue] = useState(value)
  const first = useOwner(firstValue)
  const [chosen, setChosen] = useState<Owner>()
  const selected = chosen ?? first.owner

  const { legalEntities, loading: areLegalEntitiesLoading, ...companies } = useLegalEntities()
  // Without an allowed country each legal entity passes; with one, those whose country is null are
  // left out.
  const isAllowed = ({ country }: { country: string | null }) => !allowedCountry || country === allowedCountry
  const list = useOwners({
    skip: disabled || areLegalEntitiesLoading,
    search: settledSearch,
    legalEntityIds: legalEntities.filter(isAllowed).map(({ id }) => id),
  })

  if (first.loading || areLegalEntitiesLoading) return <OwnerSkeleton />
  if (first.hasFailed) return <LoadFailure isPart onRetry={() => void first.retry()} />

  // Between a keystroke and the end of the delay the list still answers the previous text, so that
  // time counts as looking, too.
  const isLooking = list.loading || search !== settledSearch
  const found = isLooking && selected ? [] : list.owners
  // Whoever is selected but not on the loaded pages goes on top: with 8 selected and 1, 2 and 3
  // found, the items are 8, 1, 2, 3. Not so during a search, which they may not match.
  const isMissing = selected && !search && !found.some(({ id }) => id === selected.id)
  const owners = isMissing ? [selected, ...found] : found

  const label = t('screens.expenses.new_expense_form.expense_owner.label')
  const legalName = selected?.legalEntity?.legalName
  return (
    <View style={styles.field}>
      <FormSelector
        type={FormSelectorType.List}
        searchable
        isFiltered={false}
        disableClear
        disabled={disabled}
        label={`${label} *`}
        listTitle={label}
        // The field takes its text from the items, which lack the chosen one while a search finds others.
        placeholder={selected?.fullName ?? t('screens.expenses.new_expense_form.expense_owner.placeholder')}
        items={owners.map(({ id, fullName }) => ({ id, title: fullName ?? '' }))}
        value={selected?.id}
        setValue={id => {
          const owner = owners.find(candidate => candidate.id === id)
          if (!owner || id === selected?.id) return // their project and budget stay
          setChosen(owner)
          onChange(owner)
        }}
        onSearch={setSearch}
        empty={<CenteredMessage content={t('employees_filter.no_results')} />}
        nextPage={isLooking ? { isLoading: true } : list.nextPage}
      />
      {!!legalName && (
        <TextComponent color="grey800">
          {t('screens.expenses.new_expense_form.expense_owner.legal_entity', { legal_entity: legalName })}
        </TextComponent>
      )}
      {!disabled && <MissingParts questions={[lossOf(companies)]} /> /* nobody else can be chosen */}
    </View>
  )
}

const styles = StyleSheet.create({
  field: { gap: dimensions.s6 },
  skeleton: { gap: dimensions.s8 },
  label: { width: '40%' },
  legalEntity: { width: '60%' },
})
