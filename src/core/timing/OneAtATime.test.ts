/*
 * Drives two runs of one guard by hand, answering and ending each at a chosen moment, and reads
 * both flags in between.
 */
import { OneAtATime } from './OneAtATime'

it("lets the form go with the answer and the button with the end, and leaves the next user's act alone", async () => {
  const guard = new OneAtATime()
  const start = () => {
    let [answer, finish] = [() => {}, () => {}]
    const work = guard.run((handleAnswer) => {
      answer = handleAnswer
      return new Promise<void>((resolve) => {
        finish = resolve
      })
    })
    const end = () => {
      finish()
      return work
    }
    return { answer, end }
  }
  const state = () => ({ form: guard.isAwaiting, button: guard.isBusy })
  const first = start()
  expect(state()).toEqual({ form: true, button: true })
  first.answer()
  expect(state()).toEqual({ form: false, button: true })

  guard.forget()
  const next = start()
  // forget() raised the turn from 0 to 1, so the first run, which kept 0, can no longer change the
  // flags of the next one.
  first.answer()
  await first.end()
  expect(state()).toEqual({ form: true, button: true })
  await next.end()
  expect(state()).toEqual({ form: false, button: false })
})
