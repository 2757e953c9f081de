/*
 * Holds the read-only parts of an overtime request: what was asked for, and what was decided by
 * whom. Both take the model as it is and redraw when it changes. The name of the approver is not
 * on the model, only an id, so it is asked for separately and the decision is shown without it
 * until it arrives.
 */
import { useQuery } from '@apollo/client/react'
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { joinNames } from '@/core/text'
import { OvertimeApproverDocument } from '@/data/graphql/generated/operations/OvertimeApprover'
import type { OvertimeRequestModel } from '@/data/stores/attendance'
import { Card } from '@/orlim/atoms/Card'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { Form } from '@/orlim/organisms/formKit/Form'

import { splitMinutes } from './hours'

interface DetailProps {
  overtimeRequest: OvertimeRequestModel
}

/** What somebody wrote, however long it is. */
const Words = ({ label, text }: { label: string; text?: string | null }) => (
  <View style={styles.words}>
    <TextComponent fontSize="16" fontWeight="medium">
      {label}
    </TextComponent>
    {!!text && (
      <TextComponent fontSize="16" color="grey800">
        {text}
      </TextComponent>
    )}
  </View>
)

/** What was asked for. */
export const BasicDetail = observer(function BasicDetail({ overtimeRequest }: DetailProps) {
  const { t } = useTranslation()
  // 90 minutes give 1 hour and 30 minutes, which the translation puts into words.
  const amount = splitMinutes(overtimeRequest.minutes)
  return (
    <>
      <Form>
        <Form.Row
          label={t('screens.clock_in.overtime_request.date')}
          value={overtimeRequest.date.toFormat('dd/MM/yyyy')}
        />
        <Form.Row
          label={t('screens.clock_in.overtime_request.amount_hours')}
          value={t('screens.clock_in.overtime_request.amount', amount)}
        />
      </Form>
      <Card>
        <Words
          label={t('screens.clock_in.overtime_request.description')}
          text={overtimeRequest.description}
        />
      </Card>
    </>
  )
})

/** The name of whoever decided, as colleagues know them: "Marta Q." */
function useOvertimeApprover(employeeId: number | null | undefined) {
  // The 0 only satisfies the type of the variable: without an id the query is skipped, so it is
  // never sent.
  const { data } = useQuery(OvertimeApproverDocument, {
    variables: { employeeId: employeeId ?? 0 },
    skip: !employeeId,
  })
  const approver = data?.employees?.employee
  // Covers a skipped query, one still loading and one without a result. The empty object lets the
  // caller destructure it and find no name.
  if (!approver) return {}
  // Without a last name this stays empty, and the full stop is left out as well.
  const initial = approver.lastName?.slice(0, 1)
  // An empty preferred name also falls back to the first name, which ?? would not do.
  const firstName = approver.preferredName || approver.firstName
  return { approverName: joinNames(firstName, initial && `${initial}.`) }
}

/** What came of it. */
export const StatusAction = observer(function StatusAction({ overtimeRequest }: DetailProps) {
  const { t } = useTranslation()
  const { approverName } = useOvertimeApprover(overtimeRequest.approverId)
  // Whatever is not approved is worded as rejected, so this must not be shown for a request that
  // is still pending.
  const { isApproved, rejectionReason } = overtimeRequest
  // The label promises a name only when there is one; until the approver is known it says just
  // that the request was approved.
  const approvedLabel = approverName
    ? t('screens.clock_in.overtime_request.approved_by')
    : t('screens.clock_in.overtime_request.approved')
  // The row for the comment is there for both outcomes; without a reason only its label is drawn.
  return (
    <Form>
      <Form.Row
        label={isApproved ? approvedLabel : t('screens.clock_in.overtime_request.rejected_by')}
        value={approverName}
      />
      <Words label={t('screens.clock_in.overtime_request.comment')} text={rejectionReason} />
    </Form>
  )
})

const styles = StyleSheet.create({
  words: { gap: dimensions.s4, paddingHorizontal: dimensions.s16, paddingVertical: dimensions.s12 },
})
