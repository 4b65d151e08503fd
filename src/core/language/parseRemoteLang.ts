import { languages } from './languages'

export const langMapping: string[] = Object.values(languages)

/**
 * Picks a language's part of a text such as "Bitcoin;比特币;Bitcoin". A text with fewer parts is the same in
 * every language.
 */
export function parseRemoteLang(text = '', language = 'en-US'): string | undefined {
  const parts = text.split(';')
  return parts.length < langMapping.length ? text : parts[langMapping.indexOf(language)]
}
