import { t } from '.'

test('a text is read by its key, with its values and in its plural form', () => {
  expect(t('common.cancel')).toBe('Cancel')
  expect(t('common.until', { date: '<b> & co' })).toBe('until <b> & co')
  expect(t('product_updates.release_date.released', { date: '3 May' })).toBe('Launched on 3 May')
  expect([1, 2].map(count => t('common.hours', { count }))).toEqual(['1 hour', '2 hours'])
  expect([1, 0.5].map(count => t('common.day', { count }))).toEqual(['day', 'days'])
})
