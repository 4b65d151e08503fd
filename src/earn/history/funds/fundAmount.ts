import type { EarnFund } from '@/core/net/api/earnAnswers'
import { figure } from '@/core/numbers/figure'
import { parseScientificNotation } from '@/core/numbers/fixed'

const moneyIn = 100

/** A movement's amount. Its sign comes from its type alone, whatever sign the server's figure has. */
export function fundAmount(
  { money, type }: Pick<EarnFund, 'money' | 'type'>,
  isTransaction: boolean,
  digits = 2,
) {
  if (money === undefined) return { text: isTransaction ? '' : '--' }
  const written = isTransaction ? String(parseScientificNotation(money)) : figure(money, { digits })
  const size = written.replace(/^[+-]/, '')
  return type === moneyIn
    ? { text: `+${size}`, trend: 'rise' as const }
    : { text: `-${size}`, trend: 'fall' as const }
}
