import type { Call } from '../../routes'
import type { User } from '../../Users'

type Login = { session: string; device: string; terminal: string; ip: string; location: string; time: number }

const logins = new WeakMap<User, Login[]>()

export function noteLogin(user: User, { session, headers, form }: Call) {
  const login = {
    session: session.id,
    device: headers['user-agent'] ?? '',
    terminal: form.terminal ?? 'Android',
    ip: '127.0.0.1',
    location: 'São Paulo',
    time: Date.now(),
  }
  logins.set(user, [login, ...(logins.get(user) ?? [])])
}

/** The newest first. */
export const loginsOf = (user: User, current: string) =>
  (logins.get(user) ?? []).map(({ session, ...login }) => ({ ...login, isCurrent: session === current }))
