/**
 * Draws the captcha from one table of SVG shapes, whose keys serve as button values, labels and
 * the names the server picks from. The page shows the wanted shape large above a row of all
 * shapes, and a tap posts its id and shape back to the page's own path. A reply with validate is
 * passed to the app; otherwise the page reloads, which fetches a new captcha.
 */
const shapes: Record<string, string> = {
  circle: '<circle cx="16" cy="16" r="12"/>',
  square: '<rect x="5" y="5" width="22" height="22" rx="2"/>',
  triangle: '<path d="M16 4l13 23H3z"/>',
  diamond: '<path d="M16 2l14 14-14 14L2 16z"/>',
}
/**
 * Taken from the table, so a shape added there becomes both a button and a possible answer.
 */
export const shapeNames = Object.keys(shapes)

/**
 * A language without an entry gets the Portuguese title.
 */
const titles: Record<string, string> = {
  'en-US': 'Tap the same shape',
  'zh-CN': '请点击相同的图形',
  pt: 'Toque na mesma forma',
}

/**
 * The name must be a key of shapes. The viewBox stays 32 by 32, so size only scales the drawing.
 */
const drawn = (name: string, size: number) =>
  `<svg width="${size}" height="${size}" viewBox="0 0 32 32" role="img" aria-label="${name}">${shapes[name]}</svg>`

/** A page that asks for one shape out of several, and tells the app around it when the user has found it. */
export const captchaPage = (id: string, wanted: string, language: string) => `<!doctype html>
<meta charset="utf-8"><meta name="viewport" content="width=device-width">
<style>
  body { margin: 0; height: 100vh; display: flex; flex-direction: column; align-items: center;
    justify-content: space-evenly; background: #222; color: #eee; font: 500 16px sans-serif }
  svg { fill: #25d4d0; display: block }
  div { display: flex; gap: 10px }
  button { border: 0; padding: 12px; border-radius: 10px; background: #333 }
  button svg { fill: #eee }
</style>
<span>${titles[language] ?? titles.pt}</span>
${drawn(wanted, 64)}
<div>${shapeNames.map((name) => `<button value="${name}">${drawn(name, 32)}</button>`).join('')}</div>
<script>
  const send = (message) => {
    const app = window.ReactNativeWebView ?? { postMessage: (text) => parent.postMessage(text, '*') }
    app.postMessage(JSON.stringify(message))
  }
  document.querySelector('div').onclick = async ({ target }) => {
    const shape = target.closest('button')?.value
    if (!shape) return
    const body = new URLSearchParams({ id: '${id}', shape })
    const { validate } = await (await fetch(location.pathname, { method: 'POST', body })).json()
    if (validate) send({ event: 'onSuccess', validate })
    else location.reload()
  }
  send({ event: 'onLoad' })
</script>`
