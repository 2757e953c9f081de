/*
 * Lays out what a colleague's page tells, in sections for general facts, work, teams and custom
 * fields. Two kinds of permission decide what appears: canSeePersonalInfo covers the whole general
 * section, while can is asked about the REST record for the preferred name and the email. The
 * values come in as separate props, so the REST record serves only these checks and the chat
 * button. A section left without rows disappears together with its heading.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'
import { can, Verbs } from '@/data/rights'
import type { EmployeeModel } from '@/data/stores/people'
import type { CustomFieldValueModel } from '@/modules/custom_fields'
import { Button } from '@/orlim/atoms/Button'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { copyText } from '@/platform/clipboard'
import { linking } from '@/platform/linking'

import type { EmployeeDetailModel } from '../records/employees/EmployeeDetailModel'
import { CustomFieldValue } from './CustomFieldValue'
import { Row, Section } from './parts'
import { WhatsAppButton } from './WhatsAppButton'

interface EmployeeInfoProps extends Pick<
  EmployeeDetailModel,
  'email' | 'firstName' | 'lastName' | 'preferredName' | 'phoneNumber'
> {
  /** The REST record. */
  employee: EmployeeModel
  location: string | undefined
  gender: string
  dob: string | undefined
  /**
   * Empty or undefined shows as an en dash, where the other rows show a hyphen. The live test
   * counts the hyphens and looks for the dash separately, so the two signs must stay different.
   */
  managerFullname: string | undefined
  /**
   * Two teams may share a name: the rows are keyed by their place in the list, so equal names
   * don't clash.
   */
  teams: readonly string[]
  /**
   * Shown whatever canSeePersonalInfo says, so an answer that the viewer may not read has to be
   * absent from this list already.
   */
  customFieldValues: readonly CustomFieldValueModel[]
  canSeePersonalInfo: boolean
}

/**
 * Null or undefined leaves the value blank. Callers that want a sign in its place pass one
 * themselves, as the birthday does with '-'.
 */
const Fact = ({ title, children }: { title: string; children: string | null | undefined }) => (
  <Row>
    <Row.Title>{title}</Row.Title>
    <Row.Content>{children}</Row.Content>
  </Row>
)

function PhoneNumber({ phoneNumber }: Pick<EmployeeDetailModel, 'phoneNumber'>) {
  const { t } = useTranslation()
  const showToast = useToast()
  // The second handler takes a rejection of copyText and turns it into an error toast, which
  // matters because void drops the promise and nobody else would hear of it.
  const copy = () =>
    void copyText(phoneNumber ?? '').then(
      () => showToast(t('screens.settings.version.copied_to_clipboard')),
      () => showToast(t('screens.settings.version.error_copying_to_clipboard'), 'error'),
    )
  return (
    <Row
      end={
        <Button
          variant="transparent"
          size="300"
          icon="copy"
          accessibilityLabel={t('screens.expenses_wallet.details.copy_number')}
          onPress={copy}
        />
      }
    >
      <Row.Title>{t('screens.employee_show.phone_number')}</Row.Title>
      <Row.Content onPress={phoneNumber ? copy : undefined}>{phoneNumber || '-'}</Row.Content>
    </Row>
  )
}

function Email({ email }: Pick<EmployeeDetailModel, 'email'>) {
  const { t } = useTranslation()
  const showToast = useToast()
  // A falsy answer from linking.open brings the error toast. The row passes this on only when
  // there is an email, so the address is never built from an absent one.
  const write = async () => {
    if (!(await linking.open(`mailto:${email}`))) showToast(t('common.error'), 'error')
  }
  return (
    <Row>
      <Row.Title>{t('screens.employee_show.email')}</Row.Title>
      <Row.Content accessibilityRole="link" onPress={email ? () => void write() : undefined}>
        {email}
      </Row.Content>
    </Row>
  )
}

/** What is known of a colleague, as far as the viewer may know it. */
export const EmployeeInfo = observer(function EmployeeInfo({
  employee,
  email,
  firstName,
  lastName,
  preferredName,
  phoneNumber,
  location,
  gender,
  dob,
  managerFullname,
  teams,
  customFieldValues,
  canSeePersonalInfo,
}: EmployeeInfoProps) {
  const { t } = useTranslation()
  // A row that the viewer has no right to leaves false among the children. Section drops it before
  // it places the separators.
  return (
    <>
      {canSeePersonalInfo && (
        <Section title={t('screens.employee_show.general')}>
          <Fact title={t('screens.employee_show.first_name')}>{firstName}</Fact>
          <Fact title={t('screens.employee_show.last_name')}>{lastName}</Fact>
          {can(Verbs.sharePreferredName, employee) && (
            <Fact title={t('screens.employee_show.preferred_name')}>{preferredName || '-'}</Fact>
          )}
          <Fact title={t('screens.employee_show.birthday_on')}>{dob || '-'}</Fact>
          <Fact title={t('screens.employee_show.gender')}>{gender}</Fact>
          <PhoneNumber phoneNumber={phoneNumber} />
          {phoneNumber && <WhatsAppButton employee={employee} />}
        </Section>
      )}
      <Section title={t('screens.employee_show.work')}>
        <Fact title={t('screens.employee_show.manager')}>{managerFullname || '–'}</Fact>
        {can(Verbs.shareProfileEmail, employee) && <Email email={email} />}
        <Fact title={t('screens.employee_show.office')}>{location || '-'}</Fact>
      </Section>
      <Section title={t('screens.employee_show.teams')}>
        {teams.map((name, index) => (
          <Row key={index}>
            <Row.Content>{name}</Row.Content>
          </Row>
        ))}
      </Section>
      <Section title={t('custom_fields.title')}>
        {customFieldValues.map((value, index) => (
          <Row key={index}>
            <Row.Title>{value.get('label')}</Row.Title>
            <CustomFieldValue customFieldValue={value} />
          </Row>
        ))}
      </Section>
    </>
  )
})
