/*
 * Exercises `CategoryForms` directly, without rendering a form. The tests follow reports from the
 * moment they wait to the moment they count, and check what a save does to unsaved changes.
 */
import { CategoryForms } from './CategoryForms'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('the forms share one pause, and each report replaces its own form’s only', () => {
  const forms = new CategoryForms()
  forms.onValuesChange('address', { city: 'Toledo' }, true, false)
  // One millisecond short of the pause of 300. The next report restarts it, so after another 299
  // the address has waited 598 and still does not count.
  jest.advanceTimersByTime(299)
  forms.onValuesChange('emergency_contact', { contactName: 'Eva' }, true, true)
  jest.advanceTimersByTime(299)
  expect([forms.isDirty, forms.isValid, forms.hasUnsavedChanges]).toEqual([false, true, true])

  jest.advanceTimersByTime(1)
  expect([forms.isDirty, forms.isValid]).toEqual([true, false])
  expect(forms.haveReported(['address', 'emergency_contact'])).toBe(true)
  expect(forms.haveReported(['address', 'bank_information'])).toBe(false)

  // Applied by hand, with no timer advanced. The address becomes valid, and the contact from
  // before survives the merge.
  forms.onValuesChange('address', { city: 'Toro' }, true, true)
  forms.applyReports()
  expect(forms.isValid).toBe(true)
  expect(forms.formValues).toMatchObject({
    address: { city: 'Toro' },
    emergency_contact: { contactName: 'Eva' },
  })
})

test('what is saved can be left, until something else is changed', () => {
  const forms = new CategoryForms()
  forms.onValuesChange('address', { city: 'Toledo' }, true, true)
  forms.applyReports()
  forms.markAsSaved()
  expect(forms.hasUnsavedChanges).toBe(false)
  forms.onValuesChange('address', { city: 'Toro' }, true, true)
  expect(forms.hasUnsavedChanges).toBe(true)
})
