/*
 * Checks the share card's return and holding-time texts in English, mostly at the values where the
 * wording changes.
 */
import i18next from 'i18next'
import { initI18n } from '@/core/language/initI18n'
import { holdingText, returnText } from './shareTexts'

beforeAll(() => initI18n('en-US'))

// At exactly 0.5 the figure is shown, but the plus sign needs more than that.
it.each([
  [0.3, 100, '>0%'],
  [0.5, 100, '0.50%'],
  [0.57, 100, '+0.57%'],
  [0, 100, '0.00%'],
  [-0.2, 100, '<0%'],
  [-7.891, 100, '-7.89%'],
  [5, 0, '0.00%'],
])('%d made on %d reads %s', (income, margin, text) => {
  expect(returnText(income, margin)).toBe(text)
})

// The count is rounded down plus one, so 60 minutes already read as 2 hours.
it.each([
  [0.5, 'In 1 minutes'],
  [59.5, 'In 60 minutes'],
  [60, 'In 2 hours'],
  [1439, 'In 24 hours'],
  [1440, 'In 2 days'],
])('held for %d minutes reads %s', (minutes, text) => {
  expect(holdingText(i18next.t, minutes * 60_000)).toBe(text)
})
