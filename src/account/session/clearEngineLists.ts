import { Core } from '@/core/Core'

/** Clears the user's data in the product engines: open orders, positions and histories. */
export function clearEngineLists() {
  const { cfd, spot, perpetual, demo } = Core.Launcher
  const lists = [cfd.position, cfd.record, cfd.order, spot.order, perpetual.order, perpetual.position]
  const histories = [spot.history, perpetual.history, perpetual.positionHistory]
  const steps = [
    ...[...lists, demo.cfd.position, demo.cfd.record].map((list) => () => list.clear()),
    ...histories.map((history) => () => history.reset()),
  ]
  for (const step of steps) {
    try {
      step()
    } catch {
      // A failure in one engine must not leave the other lists, or the session's keys, to the next user.
    }
  }
}
