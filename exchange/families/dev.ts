/*
 * Serves fixed flags, swallows events and runs a captcha in two steps. The GET draws a random
 * shape, remembers it under a new id and sends the page; the POST compares the answer with the
 * remembered shape and returns a token from users.codes. The map between the two steps lives in
 * memory, one for each call of devRoutes.
 */
import { randomBytes, randomInt } from 'node:crypto'
import type { Exchange } from '../Exchange'
import { Refusal, take } from '../http'
import { Page, type Routes } from '../routes'
import { captchaPage, shapeNames } from './dev/captchaPage'

/** Stand-ins for outside services: remote flags, event logging and a captcha. */
export const devRoutes = ({ users }: Exchange): Routes => {
  const wantedShapes = new Map<string, string>()
  return {
    'GET /dev/flags': ({ headers }) => ({
      margin_disable_version: '0.0.0',
      binary_disable_version: '0.0.0',
      perpetual_disable_version: '0.0.0',
      futures_enable: true,
      customer_support_url: `http://${headers.host}/support/`,
    }),
    'POST /dev/events': () => ({}),
    'GET /dev/captcha': ({ query }) => {
      const id = randomBytes(8).toString('hex')
      const wanted = shapeNames[randomInt(shapeNames.length)]!
      wantedShapes.set(id, wanted)
      return new Page('text/html;charset=utf-8', captchaPage(id, wanted, query.language_type ?? ''))
    },
    'POST /dev/captcha': ({ form }) => {
      const { id, shape } = take(form, ['id', 'shape'])
      const wanted = wantedShapes.get(id)
      // The id is used up before the comparison, so a wrong answer needs a new captcha. An unknown
      // or used id yields undefined, which no sent shape equals.
      wantedShapes.delete(id)
      if (shape !== wanted) throw new Refusal('Wrong shape')
      return { validate: users.codes.captchaToken() }
    },
  }
}
