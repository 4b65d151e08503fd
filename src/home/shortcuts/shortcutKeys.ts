import { RemoteConfig } from '@/core/config/RemoteConfig'
import { Lang } from '@/core/language/Lang'
import type { ShortcutKey } from './shortcuts'

const base: ShortcutKey[] = [
  'spot',
  'deposit',
  'financialEarn',
  'rewards',
  'support',
  'faq',
  'transfer',
  'withdraw',
]
/** Two rows, with "more" in the last place. */
const homePlaces = 7

const onlyIf = (isOffered: boolean, key: ShortcutKey) => (isOffered ? [key] : [])

/** The products that can be switched off. All are off until the remote switches have been read. */
const switched = () => [
  ...onlyIf(RemoteConfig.marginEnable, 'margin'),
  ...onlyIf(RemoteConfig.perpetualEnable, 'perpetual'),
  ...onlyIf(RemoteConfig.binaryEnable, 'binary'),
]

/** Which shortcuts are offered where. */
export const shortcutKeys = {
  home: (): ShortcutKey[] => [
    ...(RemoteConfig.isRemoteConfigFetchDone ? [...switched(), ...base].slice(0, homePlaces) : base),
    'more',
  ],
  groups: (): Record<string, ShortcutKey[]> => ({
    product: [...switched(), 'spot', ...onlyIf(RemoteConfig.marginEnable, 'demoTrading')],
    financial: [
      'deposit',
      ...onlyIf(Lang.language === 'zh-CN', 'c2c'),
      'buyCrypto',
      'withdraw',
      'transfer',
      'history',
    ],
    earn: ['referral', 'rewards', ...onlyIf(RemoteConfig.binaryEnable, 'binaryPrize')],
    information: ['about', 'support', 'faq', 'announcement'],
  }),
}
