import type { User } from '@/account/user/User'
import { sendMoney } from '@/core/net/sendMoney'
import { userOrLogin } from '@/navigation/route/userOrLogin'
import { getAlert } from './getAlert'

/**
 * Sends a change, reloads the list, and shows any failure. Returns whether the server confirmed the change.
 */
export async function changeAlerts(send: (user: User) => Promise<unknown>) {
  // An order sheet leads here without a login.
  const user = userOrLogin()
  if (!user) return false
  const { status } = await sendMoney(() => send(user), { reload: getAlert })
  if (status === 'done') getAlert()
  return status === 'done'
}
