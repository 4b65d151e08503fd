import { Core } from '@/core/Core'

/** A product's name in the user's language. The server sends it as "English;Chinese". */
export function displayName(names?: string | null): string {
  const [english = '', chinese] = (names ?? '').split(';')
  return (Core.Lang.language === 'zh-CN' && chinese) || english
}

/** "BTC/USDT" of a ticket or a position; nothing while its product is not known. */
export function pairName(product?: { config?: { name?: string }; currency?: string } | null): string {
  const name = displayName(product?.config?.name)
  return name && `${name}/${product?.currency ?? ''}`
}
