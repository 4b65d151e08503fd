import type { IncomingMessage } from 'node:http'
import type { Body, Fields } from './http'
import type { Session, User } from './Users'

export type Call = Body & {
  path: string
  query: Fields
  /** What follows the path of a route that ends in "*". */
  rest: string
  session: Session
  /** Who is signed in on this session. */
  user?: User
  /** The language of the answer's texts. */
  language: string
  headers: IncomingMessage['headers']
}

/** A response's fields besides `code` and `message`, or a complete text or page. */
export type Answer = Record<string, unknown> | Page
export class Page {
  constructor(
    readonly type: string,
    readonly body: string | Buffer,
  ) {}
}

export type Handler = (call: Call) => Answer | Promise<Answer>
/** Handlers by method and path, such as "GET /api/user/isLogin". A path may end in "*". */
export type Routes = Record<string, Handler>

export function findRoute(routes: Routes, method: string, path: string) {
  const exact = routes[`${method} ${path}`]
  if (exact) return { handler: exact, rest: '' }
  const open = Object.keys(routes)
    .filter((route) => route.endsWith('*') && `${method} ${path}`.startsWith(route.slice(0, -1)))
    .sort((a, b) => b.length - a.length)[0]
  return open && { handler: routes[open]!, rest: `${method} ${path}`.slice(open.length - 1) }
}
