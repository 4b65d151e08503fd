import { Lang } from '@/core/language/Lang'
import { langMapping } from '@/core/language/parseRemoteLang'

/** Picks the current language's entry from a ";"-separated text. A missing entry falls back to the first. */
export function languageEntry(texts = ''): string {
  const entries = texts.split(';')
  return entries[Math.max(0, langMapping.indexOf(Lang.language ?? ''))] ?? entries[0] ?? ''
}
