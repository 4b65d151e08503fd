/*
 * Tests the picture captcha's store without a view, against the exchange of a started test app.
 * `open` begins a request and records what its caller is told; the tests then type, submit, close
 * or reopen, and compare the reports and the fields that are left.
 */
import { startApp } from '@/testing/startApp'
import type { CodeSender, Report } from './codeRequest'
import { ImgVerifyStore } from './ImgVerify'

let app: Awaited<ReturnType<typeof startApp>>
beforeEach(async () => {
  app = await startApp()
})
afterEach(() => app.exchange.stop())

const address = { email: 'new@yavro.test', countryCode: 55, phone: '11912345678' }

/**
 * Opens a captcha of its own for a request with both an e-mail address and a phone. `read` is a
 * function because the picture's id changes with each reload.
 */
function open() {
  const captcha = new ImgVerifyStore()
  const reports: Parameters<Report>[] = []
  captcha.initialAndVisible(app.session.register, { ...address, type: 2 }, (...report) =>
    reports.push(report),
  )
  const type = (digits: string) => {
    const setters = [captcha.setCode1, captcha.setCode2, captcha.setCode3, captcha.setCode4]
    // The setters are called without their object, which works only because the store binds them.
    for (const [place, set] of setters.entries()) set(digits[place]!)
  }
  return { captcha, reports, type, read: () => app.exchange.users.codes.picture(captcha.vHash) }
}

it('sends the newest picture with the entered digits, by e-mail when both addresses are known', async () => {
  const { captcha, reports, type } = open()
  const first = captcha.imageUrl
  type('1234')
  // A reload changes the picture's id but keeps the digits, so the 1234 typed before it is what
  // `submit` sends.
  captcha.refreshHash()
  expect(captcha.imageUrl).not.toBe(first)
  // biome-ignore lint/complexity/useLiteralKeys: the brackets reach a private field.
  app.exchange.users.codes['pictures'].set(captcha.vHash, '1234')
  await captcha.submit()
  expect(reports.map(([report]) => report)).toEqual(['success', 'quit'])
  expect(app.exchange.users.codes.last(address.email)).toMatch(/^\d{6}$/)
  // The key is the country code 55 followed by the phone number.
  expect(app.exchange.users.codes.last('5511912345678')).toBeUndefined()
  expect([captcha.visible, captcha.code1, captcha.vHash]).toEqual([false, '', ''])
})

it('closes on wrong digits, with the message of the server', async () => {
  const { captcha, reports, type, read } = open()
  // One more than the right number is sure to be wrong: 0041 gives 0042, and 9999 wraps round to
  // 0000.
  type(String((Number(read()) + 1) % 10000).padStart(4, '0'))
  await expect(captcha.submit()).rejects.toMatchObject({ message: 'Captcha error' })
  expect(reports).toEqual([['error', 'Captcha error'], ['quit']])
  expect(captcha.visible).toBe(false)
})

it('says once that it was closed, also to a caller that closes it in turn', () => {
  const { captcha } = open()
  // Closes again from within the report. The store drops the callback before calling it, so the
  // inner call finds nobody to tell.
  const quit = jest.fn(() => captcha.close())
  captcha.initialAndVisible(app.session.register, address, quit)
  captcha.close()
  captcha.close()
  expect(quit.mock.calls).toEqual([['quit']])
})

it('a late answer leaves the next request alone', async () => {
  const { captcha } = open()
  let answer = () => {}
  const slow = { submitVerify2: () => new Promise<void>((resolve) => (answer = resolve)) }
  captcha.initialAndVisible(slow as unknown as CodeSender, address, () => {})
  const sent = captcha.submit()
  captcha.close()
  const next = jest.fn()
  captcha.initialAndVisible(app.session.register, address, next)
  // The slow request was sent in turn 2. Closing made it 3 and the next opening 4, so its answer
  // neither reports nor closes.
  answer()
  await sent
  expect([captcha.visible, next.mock.calls.length]).toEqual([true, 0])
})
