/*
 * Covers whole messages, openings followed by a name, and a text that stays in English.
 */
import { translate } from './translate'

it.each([
  ['en-US', 'Buy BTC', 'Buy BTC'],
  ['pt-BR', 'Buy BTC', 'Compra de BTC'],
  ['zh-CN', 'From Marina', '来自 Marina'],
  ['zh-CN', 'Daily check-in', '每日签到'],
  ['pt-BR', 'No such page', 'No such page'],
])('says in %s: %s', (language, message, text) => expect(translate(language, message)).toBe(text))
