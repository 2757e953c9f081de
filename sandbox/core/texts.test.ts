import { textIn } from './texts'

test.each([
  ['de', 'Aufgaben'],
  ['pt-BR', 'Tarefas'], // as in "pt"
  ['eo', 'Tasks'],
  ['../../package', 'Tasks'], // a locale is what somebody sent, and must lead to no other file
])('in the language "%s" it says "%s"', (locale, text) => {
  expect(textIn(locale, 'common.tasks')).toBe(text)
})
