/*
 * Drives the push set-up with a mocked phone and fake timers. `start` loads a fresh copy of the
 * module each time, because its permission, token and attempt count are module variables.
 */
import type { Message, PushLayer } from '@/platform/push'
import { Storage } from '../Storage'

/**
 * Jest lifts `jest.mock` above the other statements and lets its factory use only outer variables
 * whose names start with "mock".
 */
const mockPhone = {
  isAvailable: () => true,
  askPermission: jest.fn(async (): Promise<boolean> => true),
  token: jest.fn(async () => 'token'),
  onMessage: jest.fn((_take: (message: Message) => void) => () => {}),
  show: jest.fn(async () => {}),
} satisfies PushLayer
jest.mock('@/platform/push', () => ({ push: mockPhone }))

/** The attempts are counted for the life of the app. */
const start = () => jest.isolateModules(() => require('./pushNotifications').fcmInit())
const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000)

beforeEach(() => {
  jest.useFakeTimers()
  // Clears the recorded calls but keeps implementations, so a `mockResolvedValue` set in one test
  // still holds in the next.
  jest.clearAllMocks()
})

it('takes the token with the first attempt, and shows whole messages from the second on', async () => {
  start()
  await pass(3)
  expect(mockPhone.token).toHaveBeenCalledTimes(1)
  await pass(60)
  expect(mockPhone.onMessage).toHaveBeenCalledTimes(1)
  const [take] = mockPhone.onMessage.mock.calls[0]!
  take({ title: 'Order filled', body: '' })
  take({ title: 'Order filled', body: '0.1 BTC' })
  expect(mockPhone.show).toHaveBeenCalledTimes(1)
})

it('asks once while the prompt is open, and never again after a denial', async () => {
  let answer = (_isGranted: boolean) => {}
  mockPhone.askPermission.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve
    }),
  )
  start()
  // Ten ticks pass, and those after the first return at once because the prompt is still open.
  await pass(30)
  answer(false)
  await pass(30)
  expect(mockPhone.askPermission).toHaveBeenCalledTimes(1)
  expect(mockPhone.token).not.toHaveBeenCalled()
})

it('gives up when no token comes', async () => {
  mockPhone.token.mockResolvedValue('')
  start()
  await pass(60)
  // The attempts fall at 3, 6, 9 and 12 seconds. The fourth stops the timer but still asks for the
  // token.
  expect(mockPhone.token).toHaveBeenCalledTimes(4)
  expect(mockPhone.onMessage).not.toHaveBeenCalled()
})

it('leaves the token where the session finds it', async () => {
  mockPhone.token.mockResolvedValue('abc')
  // Loaded without isolation, so that the module writes to the same `Storage` that this test
  // reads.
  await require('./pushNotifications').getFcmToken()
  expect(Storage.getFcmToken()).toBe('abc')
})
