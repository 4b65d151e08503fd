/*
 * Follows one log through Holds and whileInFront together: the work must run only while somebody
 * holds it and the app is in front.
 */
import { Store } from '../Store'
import { Holds } from './Holds'
import { whileInFront } from './whileInFront'

it('runs shared work from the first hold to the last release, and pauses in the background', () => {
  const log: string[] = []
  const holds = new Holds(() =>
    whileInFront(() => {
      log.push('start')
      return () => log.push('end')
    }),
  )
  const [releaseChart, releaseSheet] = [holds.hold(), holds.hold()]
  releaseChart()
  // The second call must not use up the sheet's hold.
  releaseChart()
  expect(log).toEqual(['start'])

  for (const state of ['inactive', 'background', 'active']) Store.setAppState(state)
  expect(log).toEqual(['start', 'end', 'start'])

  Store.setAppState('background')
  releaseSheet()
  Store.setAppState('active')
  expect(log).toEqual(['start', 'end', 'start', 'end'])
})
