/*
 * Drives the page at `/?kit` in a browser and checks how its controls react to pointer and
 * keyboard: buttons, fields, tabs, sliders, sheets and dialogs. Each test starts from a fresh load
 * of that page and goes on only once the element marked `kit` is visible. Parts are found by role,
 * label or test id, and where the exact spot matters the pointer is placed by boxes measured just
 * before. Checks that depend on single frames of an animation run inside the browser, because a
 * test that asks from outside could miss them.
 */
import type { Page } from '@playwright/test'
import { expect, test } from './app'

test.beforeEach(async ({ page }) => {
  await page.goto('/?kit')
  await expect(page.getByTestId('kit')).toBeVisible()
})

/**
 * The exact match is needed because names are otherwise matched by substring: 'Sheet' would also
 * find 'Window sheet', and a click on two matches fails.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

/** Drags from one point to another as a finger would, and lets go. */
async function drag(page: Page, from: [number, number], to: [number, number]) {
  await page.mouse.move(...from)
  await page.mouse.down()
  // Twelve moves instead of one jump, so the page sees the drag grow along its way.
  await page.mouse.move(...to, { steps: 12 })
  // The pointer rests before the release, so the distance decides and not the speed of a flick.
  await page.waitForTimeout(100)
  await page.mouse.up()
}

/**
 * The box is null for an element that isn't visible, and destructuring it then throws. It is
 * measured against the viewport, so scroll the element into view first.
 */
const boxOf = async (page: Page, label: string) => (await page.getByLabel(label).boundingBox())!

test('buttons, fields and tabs respond', async ({ page }) => {
  await press(page, 'Count')
  await expect(page.getByText('Pressed 1 times')).toBeVisible()
  await expect(page.getByRole('button', { name: 'disabled' }).first()).toBeDisabled()

  await page.getByLabel('Email', { exact: true }).fill('nobody')
  await expect(page.getByText('This is no email address.')).toBeVisible()
  const password = page.getByLabel('Password', { exact: true })
  await expect(password).toHaveAttribute('type', 'password')
  await page.getByLabel('Show password').click()
  await expect(password).not.toHaveAttribute('type', 'password')
  await page.getByText('Get code').first().click()
  // The countdown may have ticked once before the check looks, so both figures pass.
  await expect(page.getByText(/Resend in (60|59)s/)).toBeVisible()

  await page.getByRole('tab', { name: 'Perpetual' }).click()
  await expect(page.getByRole('tab', { name: 'Perpetual' })).toHaveAttribute('aria-selected', 'true')
  await page.getByRole('checkbox', { name: 'I have read it' }).click()
  await expect(page.getByRole('checkbox', { name: 'I have read it' })).toBeChecked()
  // The click above has left the box checked and focused. The first Space therefore clears it and
  // the second sets it again.
  for (const isChecked of [false, true]) {
    await page.keyboard.press('Space')
    await expect(page.getByRole('checkbox', { name: 'I have read it' })).toBeChecked({ checked: isChecked })
  }
})

test('the slider is dragged freely and tapped from step to step', async ({ page }) => {
  const amount = page.getByTestId('amount')
  await page.getByLabel('Share').scrollIntoViewIfNeeded()
  const { x, y, width } = await boxOf(page, 'Share')
  const line = y + 23
  // A tap goes to the nearest mark and not to the exact spot: the marks lie 25 apart, so 45 % ends
  // at 50 %, which makes 500.
  await page.mouse.click(x + width * 0.45, line)
  await expect(amount).toHaveText('500')
  await expect(page.getByText('50%').first()).toBeVisible()

  await drag(page, [x + width / 2, line], [x + width * 0.6, line])
  // A drag isn't bound to the marks. At 60 % about 600 is due, and the pattern takes 550.00 to
  // 649.99, as the last pixels may differ.
  await expect(amount).toHaveText(/^(5[5-9]|6[0-4])\d\.\d\d$/)
  // The exact figure depends on pixels, so it is read here to be compared after the next drag.
  const dragged = await amount.textContent()
  // A drag that starts outside the thumb does nothing.
  await drag(page, [x + width * 0.1, line], [x + width * 0.3, line])
  await expect(amount).toHaveText(dragged!)
})

test('the plain slider follows the finger from where it stands', async ({ page }) => {
  const slider = page.getByRole('slider', { name: 'Plain' })
  // Hovering scrolls the slider into view and leaves the pointer at its centre, where the press
  // below then lands. The box has to be measured after that scroll.
  await slider.hover()
  const { x, y, width, height } = (await slider.boundingBox())!
  await page.mouse.down()
  await page.mouse.move(x + width * 0.8, y + height / 2, { steps: 10 })
  await page.mouse.up()
  // The drag ends at 80 % of the width; 70 to 89 is accepted.
  await expect(slider).toHaveAttribute('aria-valuenow', /^[78]\d$/)
})

test('the arrow keys move both sliders, the one with marks from mark to mark', async ({ page }) => {
  for (const [name, expected] of Object.entries({ Share: /^25$/, Plain: /^5$/ })) {
    const slider = page.getByRole('slider', { name })
    await slider.focus()
    // Twenty presses are enough from any start: the plain slider moves by 5, so 20 × 5 covers the
    // whole 100. Presses left over at the lower end must keep it at 0.
    for (let step = 0; step < 20; step += 1) await page.keyboard.press('ArrowLeft')
    await expect(slider).toHaveAttribute('aria-valuenow', '0')
    await page.keyboard.press('ArrowRight')
    await expect(slider).toHaveAttribute('aria-valuenow', expected)
  }
})

test('a sheet slides, can be pulled down, and closes with a choice', async ({ page }) => {
  const sheet = page.getByRole('dialog')
  const title = sheet.getByText('Interval')
  const open = async () => {
    await press(page, 'Sheet')
    // The title is already in the page while the sheet still slides up, so its place tells when it
    // has come far enough: less than 844 - 245 = 599 pixels from the top.
    await expect.poll(async () => Math.round((await title.boundingBox())?.y ?? 0)).toBeLessThan(844 - 245)
  }
  await open()
  const { x, y } = (await title.boundingBox())!
  await drag(page, [x + 20, y], [x + 20, y + 50])
  // Fifty pixels are too few to close the sheet, and it glides back to where it stood. The 150
  // pixels of the next drag do close it.
  await expect.poll(async () => Math.round((await title.boundingBox())!.y)).toBe(Math.round(y))
  await drag(page, [x + 20, y], [x + 20, y + 150])
  await expect(sheet).toBeHidden()

  await open()
  await sheet.getByText('12 hours').click()
  await expect(sheet).toBeHidden()
  await open()
  // The mask is pressed near its top left corner, because its centre, the default, could lie under
  // the sheet.
  await page.getByTestId('sheet-mask').click({ position: { x: 100, y: 100 } })
  await expect(sheet).toBeHidden()
})

test('modals stack in the order in which they open', async ({ page }) => {
  await press(page, 'Window sheet')
  await press(page, 'Show a toast')
  await expect(page.getByText('Leverage changed')).toBeInViewport()
  await press(page, 'Close')
  await expect(page.getByText('Leverage', { exact: true })).toBeHidden()

  await press(page, 'Question')
  await press(page, 'Cancel')
  await expect(page.getByText('Delete all alerts?')).toBeHidden()

  await press(page, 'Profile')
  await page.getByLabel('Edit profile').click()
  // A press beside the sources closes them and leaves the dialog.
  await expect(page.getByText('Gallery')).toBeInViewport()
  // A trial click presses nothing but waits until the element has stopped moving and would receive
  // the press. Without it the next click could come while the sources still slide in.
  await page.getByText('Gallery').click({ trial: true })
  await page.mouse.click(200, 100)
  await expect(page.getByText('Gallery')).toBeHidden()
  // The button can only be found disabled while the dialog is there, so this also shows that the
  // dialog has stayed.
  await expect(page.getByRole('button', { name: 'Save' })).toBeDisabled()
})

test('the dimming behind a window sheet fades before the window goes', async ({ page }) => {
  await press(page, 'Window sheet')
  const dialog = page.getByRole('dialog')
  // Inside this callback `window` is the dialog's element and hides the global of that name.
  await dialog.evaluate((window) => {
    const lookForClear = () => {
      const isClear = [...window.querySelectorAll('*')].some((part) => +getComputedStyle(part).opacity < 0.1)
      // The mark goes on the body because the dialog, and all that is in it, is removed before the
      // test can ask.
      if (isClear) document.body.dataset.hasFaded = 'true'
    }
    // The observer has to be in place before Close is pressed. It looks again whenever a style
    // attribute changes in the dialog, and so catches a state that lasts a few frames only.
    new MutationObserver(lookForClear).observe(window, { subtree: true, attributeFilter: ['style'] })
  })
  await press(page, 'Close')
  await expect(dialog).toHaveCount(0)
  await expect(page.locator('body')).toHaveAttribute('data-has-faded', 'true')
})

test('a dialog lets go of the page at once, and then fades out', async ({ page }) => {
  await press(page, 'Question')
  const dialog = page.getByRole('dialog')
  await expect(dialog.getByRole('button', { name: 'Cancel' })).toBeInViewport()
  // Press and measurements share one call in the browser, so no frame is lost on the way between
  // test and page.
  const frames = await dialog.evaluate(async (window) => {
    const seen: { opacity: number; holdsTouches: boolean; holdsFocus: boolean }[] = []
    const cancel = [...window.querySelectorAll('button')].find((button) => button.textContent === 'Cancel')!
    // The button's place is taken before the press, as this is where touches are probed while the
    // dialog fades.
    const { x, y } = cancel.getBoundingClientRect()
    cancel.click()
    // Ends when the dialog has left the document. The first sample is taken one frame after the
    // press, so "at once" means by then.
    while (window.isConnected) {
      await new Promise(requestAnimationFrame)
      seen.push({
        opacity: +getComputedStyle(window.firstElementChild!).opacity,
        holdsTouches: window.contains(document.elementFromPoint(x + 5, y + 5)),
        holdsFocus: window.contains(document.activeElement),
      })
    }
    return seen
  })
  // Comparing the filtered list with an empty one prints the offending frames when the test fails.
  expect(frames.filter(({ holdsTouches, holdsFocus }) => holdsTouches || holdsFocus)).toEqual([])
  // One frame strictly between 0 and 1 proves a fade; a dialog that just vanished would have none.
  expect(frames.some(({ opacity }) => opacity > 0 && opacity < 1)).toBe(true)
})

for (const name of ['Sheet', 'Question'])
  test(`${name}: Tab stays inside, Escape closes it, and the focus returns`, async ({ page }) => {
    const opener = page.getByRole('button', { name, exact: true })
    const dialog = page.getByRole('dialog')
    // The opener gets the focus by keyboard means, since it is the element that must have it back
    // at the end.
    await opener.focus()
    await page.keyboard.press('Enter')
    await expect(dialog).toHaveAccessibleName(/./)
    // Eight steps each way are meant to run past the ends of the dialog, where the focus must come
    // round and not slip out to the page.
    for (const key of ['Tab', 'Shift+Tab'])
      for (let step = 0; step < 8; step += 1) {
        await page.keyboard.press(key)
        await expect(dialog.locator(':focus')).toHaveCount(1)
      }
    await page.keyboard.press('Escape')
    await expect(dialog).toHaveCount(0)
    await expect(opener).toBeFocused()
  })

test('a text field in a window keeps neither Tab nor Escape to itself', async ({ page }) => {
  await press(page, 'Coins')
  const dialog = page.getByRole('dialog')
  const search = dialog.getByRole('textbox')
  await search.focus()
  await page.keyboard.press('Shift+Tab')
  await expect(search).not.toBeFocused()
  await expect(dialog.locator(':focus')).toHaveCount(1)
  await search.focus()
  await page.keyboard.press('Escape')
  await expect(dialog).toHaveCount(0)
})

test('the colour scheme that the user picks recolours the page at once', async ({ page }) => {
  const button = page.getByRole('button', { name: 'themeRise' })
  await press(page, 'COLORTHEME')
  await page.getByText('Blue - Bullish, Red - Bearish').click()
  await expect(button).toHaveCSS('background-color', 'rgb(0, 100, 155)')
  // The second check after a reload shows that the choice was stored and not just applied.
  await page.reload()
  await expect(button).toHaveCSS('background-color', 'rgb(0, 100, 155)')
})
