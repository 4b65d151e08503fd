import { Lang } from './Lang'

/** A product's names as the server sends them: "English;Chinese". */
type Names = string | null | undefined

export const englishName = (names: Names): string => (names ?? '').split(';')[0]!

/** A product's name in the user's language. */
export function displayName(names: Names): string {
  const chinese = names?.split(';')[1]
  return (Lang.language === Lang.support.zhCN && chinese) || englishName(names)
}
