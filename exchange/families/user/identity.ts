import { randomBytes } from 'node:crypto'
import { Refusal, take } from '../../http'
import { type Call, Page, type Routes } from '../../routes'
import { signedIn, type User } from '../../Users'
import { identityFormPage, identityReviewPage, identityVerdictPage } from '../dev/identityPages'

const STATUS = { UNDER_REVIEW: 0, PASSED: 1, FAILED: 2 }

const page = (html: string) => new Page('text/html;charset=utf-8', html)

/** Identity checks. The site opens outside the app and has no session: a ticket in its address names the user. */
export const identityRoutes = (): Routes => {
  const tickets = new Map<string, User>()
  const visitor = ({ query }: Call) => {
    const { ticket } = take(query, ['ticket'])
    const user = tickets.get(ticket)
    if (!user) throw new Refusal('Unknown ticket')
    return { ticket, user, status: user.kyc?.kyc3Status }
  }

  return {
    'GET /api/mine/profile/lastKyc': (call) => ({ last: signedIn(call).kyc }),
    'GET /api/mine/profile/auto/kyc1/*': (call) => {
      const user = signedIn(call)
      if (!['Android', 'iOS'].includes(call.rest)) throw new Refusal('Unknown terminal')
      const ticket = randomBytes(12).toString('hex')
      tickets.set(ticket, user)
      return { data: { link: `http://${call.headers.host}/dev/kyc?ticket=${ticket}` } }
    },
    'GET /dev/kyc': (call) => page(identityFormPage(visitor(call).ticket)),
    'POST /dev/kyc': (call) => {
      const { ticket, user, status } = visitor(call)
      if (status === STATUS.PASSED) throw new Refusal('This identity is verified already')
      user.identityNumber = take(call.form, ['name', 'identityNumber']).identityNumber
      user.kyc = { level: 1, currentLevel: 1, kyc3Status: STATUS.UNDER_REVIEW, isAutoKyc1: true }
      return page(identityReviewPage(ticket))
    },
    'POST /dev/kyc/review': (call) => {
      const { user, status } = visitor(call)
      if (status !== STATUS.UNDER_REVIEW) throw new Refusal('Nothing is under review')
      const isApproved = take(call.form, ['verdict']).verdict === 'approved'
      const verdict = isApproved
        ? { currentLevel: 3, kyc3Status: STATUS.PASSED }
        : { kyc3Status: STATUS.FAILED }
      user.kyc = { ...user.kyc, ...verdict }
      return page(identityVerdictPage(isApproved))
    },
  }
}
