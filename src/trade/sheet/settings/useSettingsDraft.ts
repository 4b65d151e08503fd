/*
 * Copies the user's settings when the component mounts, collects changes in that copy and sends
 * the differing fields on unmount.
 */
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { TradeSettings } from '@/account/user/TradeSettings'
import type { User } from '@/account/user/User'
import { useLatest } from '@/components/useLatest'
import { Core } from '@/core/Core'
import { tellFailure } from '@/core/net/tellFailure'
import { acts, beginAct, tellAct } from '@/core/toasts/tellAct'

type Changes = Partial<TradeSettings>

const names = Object.keys(new TradeSettings()) as (keyof TradeSettings)[]

/**
 * The absolute stop-loss lets the copy match the positive ratios on offer.
 */
const copyOf = (settings: TradeSettings): TradeSettings => ({ ...settings, sl: Math.abs(settings.sl) })

/**
 * A working copy of the account's trade settings. Changes are saved on unmount. With `hasRatios` the
 * stop-loss is sent as the absolute value that the copy shows.
 */
export function useSettingsDraft(user: User, hasRatios: boolean) {
  const { t } = useTranslation()
  // Stays fixed until unmount, as the base for finding changes. A value that was changed and put
  // back is not sent.
  const [opened] = useState(() => copyOf(user))
  const [draft, setDraft] = useState(opened)

  const save = useLatest(async () => {
    const changed = names.filter((name) => draft[name] !== opened[name])
    // Drops the draft if another user object is current by now.
    if (!changed.length || user !== Core.Launcher.user.user) return
    const changes: Changes = Object.fromEntries(changed.map((name) => [name, draft[name]]))
    beginAct(acts.settings)
    try {
      // The changes are spread last, so a newly chosen stop-loss wins. With -0.65 saved and only
      // `tp` set to 9, a ratio page sends 0.65 and 9.
      await user.changeSettings(({ sl }) => ({ sl: hasRatios ? Math.abs(sl) : sl, ...changes }))
      tellAct(acts.settings, t('common.1'))
    } catch (failure) {
      tellFailure(failure)
    }
  })
  // The ref leads to the save of the latest render; a directly captured one would see the first
  // draft.
  useEffect(() => () => void save.current(), [save])

  return { draft, change: (changes: Changes) => setDraft((before) => ({ ...before, ...changes })) }
}
