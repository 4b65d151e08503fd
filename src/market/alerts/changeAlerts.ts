import type { User } from '@/account/user/User'
import { Core } from '@/core/Core'
import { sendMoney } from '@/core/net/sendMoney'
import { navigator } from '@/navigation/route/navigator'
import { getAlert } from './getAlert'

/**
 * Sends a change, reloads the list, and shows any failure. Returns whether the server confirmed the change.
 */
export async function changeAlerts(send: (user: User) => Promise<unknown>) {
  const { user } = Core.Launcher.user
  if (!user) {
    // An order sheet leads here without a login.
    navigator.navigate('loginPage')
    return false
  }
  const { status } = await sendMoney(() => send(user), { reload: getAlert })
  if (status === 'done') getAlert()
  return status === 'done'
}
