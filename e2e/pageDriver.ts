// biome-ignore-all lint/performance/useDomNodeTextContent: only the text that is shown counts.
import type { Page } from '@playwright/test'
import type { Driver, Look } from '../src/testing/tour/makeVisit'

/**
 * Exists only in the page, and only after install has run there.
 */
declare const tour: { look(): Promise<Look>; press(id: number): void }

/** Runs in the page. A press from there is much faster than a real pointer's, and there are hundreds. */
function install() {
  let underWay = 0
  const count = (request: Promise<unknown>) => {
    underWay += 1
    // A failed request has to count down as well, or look would wait for ever.
    request.catch(() => {}).then(() => underWay--)
  }
  const send = window.fetch
  window.fetch = (...request) => {
    const answer = send(...request)
    // Counts until the body has arrived, not only the head; the clone leaves the body for the app
    // to read.
    count(answer.then((head) => head.clone().arrayBuffer()))
    return answer
  }
  // A screen's code comes in a script of its own.
  new MutationObserver((changes) => {
    for (const node of changes.flatMap(({ addedNodes }) => [...addedNodes])) {
      if (!(node instanceof HTMLScriptElement)) continue
      count(new Promise((done) => ['load', 'error'].map((end) => node.addEventListener(end, done))))
    }
  }).observe(document.head, { childList: true })

  const known: HTMLElement[] = []
  // An id is the element's index: push returns the new length, so the first element gets 0. It
  // stays the same in later looks.
  const idOf = (element: HTMLElement) =>
    known.includes(element) ? known.indexOf(element) : known.push(element) - 1
  const nextFrame = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done)))
  const look = async (): Promise<Look> => {
    // Needs two frames in a row with nothing under way; a request or script in between starts the
    // count again.
    for (let quietFrames = 0; quietFrames < 2; quietFrames = underWay ? 0 : quietFrames + 1) await nextFrame()
    const controls = [...document.querySelectorAll<HTMLElement>('[role=button], [role=tab]')]
      .filter((element) => element.checkVisibility())
      .filter(
        (element) => !element.closest('[aria-hidden=true], [aria-disabled=true], [data-testid=main-menu]'),
      )
      .map((element) => ({
        id: idOf(element),
        label: (element.ariaLabel ?? element.innerText).replace(/\s+/g, ' '),
        isTab: element.role === 'tab',
        isSelected: element.ariaSelected === 'true',
      }))
    // innerText leaves out what stands in input fields.
    const values = [...document.querySelectorAll('input')].flatMap(({ value, placeholder }) => [
      value,
      placeholder,
    ])
    return {
      text: [document.body.innerText, ...values, ...controls.map(({ label }) => label)].join('\n'),
      controls,
    }
  }
  Object.assign(window, { tour: { look, press: (id: number) => known[id]?.click() } })
}

/** Drives the app that is open in the page. */
export async function pageDriver(page: Page, language: string): Promise<Driver> {
  await page.evaluate(install)
  return {
    language,
    async open({ route, params }) {
      // JSON turns both values into literals for the expression, which is evaluated in the page.
      await page.evaluate(`journeyDoor.openAnew(${JSON.stringify(route)}, ${JSON.stringify(params)})`)
    },
    // An id that no look has given is ignored.
    press: (id) => page.evaluate((id) => tour.press(id), id),
    look: () => page.evaluate(() => tour.look()),
  }
}
