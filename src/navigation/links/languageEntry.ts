import { Lang } from '@/core/language/Lang'
import { langMapping } from '@/core/language/parseRemoteLang'

/** The user's part of a text with one entry for each language, joined by ";". What a list lacks, its first entry says. */
export function languageEntry(texts = ''): string {
  const entries = texts.split(';')
  return entries[Math.max(0, langMapping.indexOf(Lang.language ?? ''))] ?? entries[0] ?? ''
}
