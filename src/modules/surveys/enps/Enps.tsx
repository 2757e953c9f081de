/*
 * Puts the eNPS form on the screen, in a chain of two loads: the question group comes first, and
 * names the form that is fetched next. Banner, header and questions appear once both are there,
 * while the state of both loads goes to `AnsweringScreen`. What is answered lives in the sheet,
 * which the questions write to and the sending reads from.
 */
import { DateTime } from 'luxon'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'

import { monthBesideDay } from '@/core/dates'
import { useAsyncData } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useScreenParams } from '@/core/navigation'
import { enpsStore } from '@/data/stores/surveys'
import { Banner } from '@/orlim/atoms/Banner'
import { TextComponent } from '@/orlim/atoms/TextComponent'

import { AnsweringScreen } from '../components/AnsweringScreen'
import { QuestionsContainer } from '../components/QuestionsContainer'
import { answerSheets } from '../records/answerSheets'
import { fetchForm } from '../records/fetchForm'
import { sendSurvey } from '../records/sendAnswers'
import { useQuestionGroup } from '../records/useQuestionGroup'
import { EnpsHeader } from './EnpsHeader'

function useEnps(formId: number | undefined) {
  // The id is undefined until the question group has arrived. It stands in the dependency list so
  // that the form is fetched when the id becomes known.
  const { data: enps, ...state } = useAsyncData(() => fetchForm(enpsStore(), formId), [formId])
  return { enps, ...state }
}

/** Until when it can be answered, where that is known, and that nobody learns who has said what. */
function ActiveBanner({ nextCycle }: { nextCycle: string | undefined }) {
  const { t } = useTranslation()
  // By default Luxon returns an invalid DateTime for a missing or unreadable date and does not
  // throw. `isValid` then drops the sentence with the date, and the one about anonymity stands
  // alone.
  const end = DateTime.fromISO(nextCycle ?? '')
  const date = `${end.day} ${monthBesideDay(end)} ${end.year}`
  const sentences = [
    end.isValid && t('screens.enps.active_banner', { date }),
    t('screens.enps.anonymous_message'),
  ]
  return (
    <Banner>
      <TextComponent>{sentences.filter(Boolean).join(' ')}</TextComponent>
    </Banner>
  )
}

/** How likely somebody would recommend the company as a place to work, and why. */
const Enps = observer(function Enps() {
  const { questionGroupId } = useScreenParams(ROUTES.enpsScreen)
  // Opened in the initialiser of the state, so that renders of this screen keep to one and the
  // same sheet.
  const [sheet] = useState(() => answerSheets().open('enps', questionGroupId))
  const { questionGroup, ...questions } = useQuestionGroup(questionGroupId)
  // Renamed by rest into `form` and `questions`, the two load states stay apart and can be passed
  // on together.
  const { enps, ...form } = useEnps(questionGroup?.get('surveys_form_id'))

  return (
    <AnsweringScreen
      kind="enps"
      sheet={sheet}
      questionGroup={questionGroup}
      loads={[form, questions]}
      send={asked => sendSurvey({ questionGroup: asked, rawAnswers: sheet.answers })}
    >
      {enps && questionGroup && (
        <>
          <ActiveBanner nextCycle={enps.get('next_cycle')} />
          <EnpsHeader enps={enps} />
          <QuestionsContainer
            questionGroup={questionGroup}
            answers={sheet.answers}
            setAnswer={sheet.setAnswer}
          />
        </>
      )}
    </AnsweringScreen>
  )
})

export default Enps
