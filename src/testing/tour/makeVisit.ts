import enUSDictionary from '../../i18n/enUSDictionary'
import { findControl } from './findControl'
import type { Visit } from './visits'

/** `id` stays the same for as long as the control is drawn. */
export type Control = { id: number; label: string; isTab: boolean; isSelected: boolean }
export type Look = { text: string; controls: Control[] }

/** Drives the app, in a browser or in Jest. */
export type Driver = {
  language: string
  /** Closes whatever is open and goes to the screen. */
  open(visit: Visit): Promise<void>
  press(id: number): Promise<void>
  /** What is shown once every request has its answer. */
  look(): Promise<Look>
}

const rawKey = new RegExp(`\\b(${Object.keys(enUSDictionary).join('|')})(\\.\\w+){1,}\\b(?<!\\.(com|test))`)
const rawValue = /\bundefined\b|\bNaN|\[object|\{\{|\bInvalid Date\b/
const longestWait = 30_000

export const titleOf = ({ route, params, presses }: Visit) =>
  [params ? `${route} with parameters` : route, ...presses].join(' > ')

/** Opens the screen, presses what the visit names and then every tab. Throws at a text that no user should see. */
export async function makeVisit(driver: Driver, visit: Visit) {
  const look = async (after: unknown) => {
    const { text, controls } = await driver.look()
    const raw = rawKey.exec(text) ?? rawValue.exec(text)
    if (raw)
      throw new Error(
        `"${raw[0]}" after ${after}: ${text.slice(Math.max(0, raw.index - 60), raw.index + 60)}`,
      )
    return controls
  }
  let controls: Control[] = []
  const waitFor = async <Found>(what: unknown, find: () => Found | undefined) => {
    for (const end = Date.now() + longestWait; Date.now() < end; controls = await look(what)) {
      const found = find()
      if (found) return found
    }
    throw new Error(`No ${what} among: ${controls.map(({ label }) => label).join(' | ')}`)
  }

  await driver.open(visit)
  controls = await look(visit.route)
  let done = new Set<number>()
  for (const name of visit.presses) {
    // "Close" means that of the sheet just opened, which may take a moment to come.
    const candidates = () => controls.filter(({ id }) => name !== 'Close' || !done.has(id))
    const { id } = await waitFor(name, () => findControl(candidates(), name, driver.language))
    done = new Set(controls.map((control) => control.id))
    await driver.press(id)
    controls = await look(name)
    if (name === 'Close') await waitFor('end of the sheet', () => controls.every((other) => other.id !== id))
  }

  while (!visit.skipsTabs) {
    for (const { id, isSelected } of controls) if (isSelected) done.add(id)
    // Last first: nested tabs come after their parent tab.
    const tab = controls.filter(({ id, isTab }) => isTab && !done.has(id)).at(-1)
    if (!tab) return
    done.add(tab.id)
    await driver.press(tab.id)
    controls = await look(`the tab ${tab.label}`)
  }
}
