import type { Question } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { Form } from '@/orlim/organisms/formKit/Form'

interface LostFieldProps {
  label: string
  question: Question
}

/** Stands for a field that nobody knows the content of: it would read as "none". A press asks for it again. */
export function LostField({ label, question }: LostFieldProps) {
  const { t } = useTranslation()
  return (
    <Form>
      <Form.Link label={label} content={t('screens.error.try_again')} onPress={() => void question.retry()} />
    </Form>
  )
}
