/*
 * Holds the state behind the alert page: the chosen kind, the delete dialog and the sheet that
 * creates an alert. The user's alerts are reloaded through `getAlert`, counted for the tabs and
 * grouped by product for the chosen kind. Deleting takes two steps: `handleOpeningDelete` keeps
 * the target and opens the dialog, then `handleDelete` sends the request through `changeAlerts`.
 */
import { createElement, useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Icon } from '@/assets/Icon'
import { useWhileShown } from '@/components/useWhileShown'
import { Core } from '@/core/Core'
import type { Alert } from '@/core/net/api/userAnswers'
import { Storage } from '@/core/Storage'
import { appTheme } from '@/core/theme/appTheme'
import { toastWithIcon } from '@/core/toasts/toastWithIcon'
import type { RouteParams } from '@/navigation/route/RouteParams'
import { kindAt, offeredKinds } from './alertKinds'
import { changeAlerts } from './changeAlerts'
import { useCreateAlert } from './create/useCreateAlert'
import { getAlert } from './getAlert'
import { groupAlerts } from './groupAlerts'

const maxAlerts = 20

const renderLeadingIcon = () =>
  createElement(Icon, { name: 'fa-light fa-triangle-exclamation', color: appTheme.colors.black, size: 20 })

export function useAlert({ tab = 0 }: RouteParams['alertPage'] = {}) {
  const { t } = useTranslation()
  const [chosen, setChosen] = useState(() => kindAt(tab))
  /** What the open dialog asks to delete. */
  const [deletion, setDeletion] = useState<Alert | 'all'>()
  // Kept apart from `deletion`, which closing leaves in place, so the question doesn't change its
  // wording while the dialog goes away.
  const [isAsking, setIsAsking] = useState(false)
  const creation = useCreateAlert()

  const { user } = Core.Launcher.user
  const alerts = user?.alertList ?? []
  const kinds = offeredKinds()
  // Looked up on each render, because a kind can be switched off after it was chosen; `kindAt`
  // then receives -1.
  const kind = kindAt(kinds.indexOf(chosen))

  useWhileShown(getAlert)
  useEffect(() => Storage.setAlertTab(kind.name), [kind])

  return {
    kind,
    creation,
    tabIndex: kinds.indexOf(kind),
    tabs: kinds.map(({ name, textKey, type }) => ({
      type: name,
      text: t(textKey),
      len: alerts.filter((alert) => alert.type === type).length,
    })),
    awaited: user?.alerts,
    groups: groupAlerts(alerts, kind),
    isAsking,
    question: t(deletion === 'all' ? 'alert.dialog.deleteAll' : 'alert.dialog.delete'),
    handleTabChange: (index: number) => setChosen(kindAt(index)),
    handleOpeningCreateSheet() {
      // The limit counts the alerts of every kind, not just those of the open tab: with 19 the
      // sheet opens, with 20 the toast appears.
      if (alerts.length < maxAlerts) creation.handleOpeningSelectCoin()
      else toastWithIcon(t('alert.toast.maxlimit'), { renderLeadingIcon })
    },
    handleOpeningDelete(target: Alert | 'all') {
      setDeletion(target)
      setIsAsking(true)
    },
    handleClosingDelete: () => setIsAsking(false),
    handleDelete() {
      // Once the dialog is closed and the hook has rendered again, another press sends nothing.
      if (!isAsking || !deletion) return
      setIsAsking(false)
      changeAlerts((user) =>
        deletion === 'all'
          ? user.deleteAlertType({ type: kind.type })
          : user.deleteAlert({ id: deletion.id }),
      )
    },
  }
}
