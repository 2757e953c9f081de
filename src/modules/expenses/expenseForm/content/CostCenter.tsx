/*
 * Lets the expense be charged to a project, with a subproject where there are some, and to a
 * budget. The choices go into the working copy, and the selected entries are derived again from
 * the form by `useProjects`, so no selection is kept here. The components are observers and follow
 * the working copy after each choice.
 */
import { observer } from 'mobx-react-lite'

import { useTranslation } from '@/core/i18n'

import { isMandatory, resourceOf } from '../../records/form/customization'
import { useProjects } from '../data/useProjects'
import { BudgetField } from '../fields/BudgetField'
import { ChoiceField } from '../fields/ChoiceField'
import { Field } from '../fields/Field'
import { useField } from '../fields/useField'
import { useExpenseForm } from '../formContext'
import { Section } from './Section'

/**
 * The value becomes the id of the list entry. It comes back through `onChange`, where `Number`
 * turns it into a number again before it is stored.
 */
const toItems = (options: readonly { label: string; value: number }[]) =>
  options.map(({ label, value }) => ({ id: value, title: label }))

const Project = observer(function Project() {
  const { t } = useTranslation()
  const { workingCopy, errorMessages, ...form } = useExpenseForm()
  // Both fields write the same `projects` list, which they replace with a single entry. Choosing
  // project 12 stores 12 with a null subproject, since an earlier one belongs to another project;
  // choosing subproject 5 then stores 12 and 5 together. The second field therefore needs a
  // selected project, and appears only if there are subprojects to choose from.
  const { projects, subprojects, selectedProjectWorker, selectedSubproject } = useProjects(form)
  const texts = {
    placeholder: t('screens.expenses.new_expense_form.projects.placeholder'),
    searchable: true,
  }
  const project = t('screens.expenses.new_expense_form.projects.project')
  const subproject = t('screens.expenses.new_expense_form.projects.subproject')
  return (
    <>
      <Field names={['projects']}>
        <ChoiceField
          {...texts}
          identifier="projects"
          label={project}
          listTitle={project}
          items={toItems(projects)}
          value={selectedProjectWorker?.id}
          onChange={id =>
            workingCopy.edit({ projects: [{ project_worker_id: Number(id), subproject_id: null }] })
          }
        />
      </Field>
      {selectedProjectWorker && subprojects.length > 0 && (
        <Field names={['subprojects']}>
          <ChoiceField
            {...texts}
            identifier="projects"
            errorText={errorMessages.subprojects}
            label={subproject}
            listTitle={subproject}
            items={toItems(subprojects)}
            value={selectedSubproject?.value}
            onChange={id =>
              workingCopy.edit({
                projects: [{ project_worker_id: selectedProjectWorker.id, subproject_id: Number(id) }],
              })
            }
          />
        </Field>
      )}
    </>
  )
})

/** Which project and which budget the expense is charged to. */
export const CostCenter = observer(function CostCenter() {
  const { t } = useTranslation()
  const form = useExpenseForm()
  const budget = useField('budget_id')
  const { isEnabled: areProjectsEnabled } = useField('projects')
  const { projects } = useProjects(form)
  // Being enabled is not enough: without a project to choose from, the field would open an empty
  // list. The same goes for the budget.
  const hasProjects = areProjectsEnabled && projects.length > 0
  const hasBudget = budget.isEnabled && form.budgetOptions.length > 0
  // Leaves out the title and text of the section as well when neither field would be in it. The
  // hooks stand above this return because React needs them to run in the same order in every
  // render.
  if (!hasProjects && !hasBudget) return null
  return (
    <Section
      title={t('screens.expenses.new_expense_form.cost_center.title')}
      text={t('screens.expenses.new_expense_form.cost_center.text')}
    >
      {hasProjects && <Project />}
      {hasBudget && (
        <Field names={['budget_id']}>
          <BudgetField
            budgetOptions={form.budgetOptions}
            value={form.expensable.get('budget_id')}
            errorMessage={budget.errorText}
            isEditable={budget.isEditable}
            isMandatory={isMandatory('budget_id', resourceOf(form.expensable), form.customizationFields)}
            onChange={chosen => form.workingCopy.chooseBudget(chosen)}
          />
        </Field>
      )}
    </Section>
  )
})
