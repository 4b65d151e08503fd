import { OneAtATime } from './OneAtATime'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

it("lets the form go with the answer and the button after its rest, and leaves the next user's act alone", async () => {
  const guard = new OneAtATime()
  const start = () => {
    let finish = () => {}
    const work = guard.run((restFor) => {
      restFor(500)
      return new Promise<void>((resolve) => {
        finish = resolve
      })
    })
    return () => {
      finish()
      return work
    }
  }
  const state = () => ({ form: guard.isAwaiting, button: guard.isBusy })
  const answerFirst = start()
  expect(state()).toEqual({ form: true, button: true })
  await answerFirst()
  expect(state()).toEqual({ form: false, button: true })

  guard.forget()
  const answerNext = start()
  jest.advanceTimersByTime(500)
  expect(state()).toEqual({ form: true, button: true })
  await answerNext()
  jest.advanceTimersByTime(499)
  expect(state()).toEqual({ form: false, button: true })
  jest.advanceTimersByTime(1)
  expect(state()).toEqual({ form: false, button: false })
})
