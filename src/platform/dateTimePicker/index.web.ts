import { hardwareBack } from '../hardwareBack'
import type { DateTimeRequest, DismissDateTimePicker, PickDateTime } from './types'

const twoDigits = (value: number) => String(value).padStart(2, '0')
const toDay = (date: Date) =>
  `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`
const toTime = (date: Date) => `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`

/** The text of an input laid over the moment that the picker started with. */
function read(text: string, { mode, value }: DateTimeRequest): Date | undefined {
  const [first = NaN, second = NaN, third = NaN] = text.split(/[-:]/).map(Number)
  const date = new Date(value)
  if (mode === 'date') date.setFullYear(first, second - 1, third)
  else date.setHours(first, second, 0, 0)
  return Number.isNaN(date.getTime()) ? undefined : date
}

/** As far as Android's own calendar goes. The browser then asks for the whole year of somebody who types two digits. */
const FIRST_DAY = new Date(1900, 0, 1)
const LAST_DAY = new Date(2100, 11, 31)

function createInput(request: DateTimeRequest) {
  const { mode, value, minimumDate = FIRST_DAY, maximumDate = LAST_DAY, labels } = request
  const input = document.createElement('input')
  input.type = mode
  input.value = mode === 'date' ? toDay(value) : toTime(value)
  if (mode === 'date') Object.assign(input, { min: toDay(minimumDate), max: toDay(maximumDate) })
  input.required = true // emptied, it would close the dialog and change nothing
  input.setAttribute('aria-label', labels.title)
  input.style.cssText = `font: 18px InterMedium, sans-serif; height: 48px; padding: 0 12px; border: 2px solid #e2e2e5;
    border-radius: 8px; outline-color: #aeaeb8; width: 100%; box-sizing: border-box; color: #1e1e31; background: #fff`
  return input
}

function createButton(text: string, isMain: boolean) {
  const button = document.createElement('button')
  button.type = isMain ? 'submit' : 'button'
  button.textContent = text
  button.style.cssText = `flex: 1; height: 48px; border: 0; border-radius: 12px; cursor: pointer;
    font: 16px InterSemiBold, sans-serif; color: ${isMain ? '#fff' : '#1e1e31'};
    background: ${isMain ? '#1e1e31' : 'rgba(30, 30, 49, 0.08)'}`
  return button
}

function createTitle(text: string) {
  const title = document.createElement('div')
  title.textContent = text
  title.style.cssText = 'font: 18px/28px InterSemiBold, sans-serif; color: #1e1e31; margin-bottom: 16px'
  return title
}

let open: HTMLDialogElement | undefined

export const dismissDateTimePicker: DismissDateTimePicker = () => open?.close()

/** The browser has no picker dialog of its own, only inputs: one stands in a small dialog here. */
export const pickDateTime: PickDateTime = request =>
  new Promise(resolve => {
    const dialog = document.createElement('dialog')
    dialog.setAttribute('aria-label', request.labels.title)
    if (request.testID) dialog.dataset.testid = request.testID
    // The shadow dims the page as the app's own dialogs do.
    dialog.style.cssText = `border: 0; border-radius: 20px; padding: 0; width: min(368px, 90vw);
      box-shadow: 0 0 0 100vmax rgba(0, 0, 0, 0.45)`

    const input = createInput(request)
    const buttons = document.createElement('div')
    buttons.style.cssText = 'display: flex; gap: 12px; margin-top: 20px'
    const cancel = createButton(request.labels.cancel, false)
    buttons.append(cancel, createButton(request.labels.choose, true))

    const form = document.createElement('form')
    form.style.padding = '24px'
    if (request.labels.title) form.append(createTitle(request.labels.title))
    form.append(input, buttons)
    dialog.append(form)
    document.body.append(dialog)

    let chosen: Date | undefined
    form.addEventListener('submit', event => {
      event.preventDefault()
      chosen = read(input.value, request)
      dialog.close()
    })
    cancel.addEventListener('click', () => dialog.close())
    dialog.addEventListener('click', ({ target }) => {
      if (target === dialog) dialog.close() // a press beside the form, which fills the dialog
    })
    dialog.addEventListener('keydown', event => event.stopPropagation()) // Escape is for the dialog alone
    const stopListening = hardwareBack.addListener(() => {
      dialog.close()
      return true
    })
    dialog.addEventListener('close', () => {
      stopListening()
      dialog.remove()
      open = undefined
      resolve(chosen)
    })
    dialog.showModal()
    open = dialog
  })
