/** Shows what the app has passed to the page, sends requests to the app and reports the page's navigation. */
const script = `
const write = (id, text) => { document.getElementById(id).textContent = text }
const app = window.ReactNativeWebView ?? { postMessage: (text) => parent.postMessage(text, '*') }
const ask = (message) => app.postMessage(JSON.stringify(message))
const language = () => {
  // Browsers deny a cross-origin frame access to its storage.
  try { return localStorage.getItem('lang') } catch { return '' }
}
const step = () => Number(history.state ?? 0)
const show = () => {
  write('user', /TOKEN=[^;]/.test(document.cookie) ? 'Signed in' : 'Guest')
  write('language', language())
  write('step', 'Step ' + (step() + 1))
}
for (const target of [document, window]) target.addEventListener('message', ({ data }) => {
  if (String(data).startsWith('{"cmd"')) write('answer', data)
})
addEventListener('popstate', () => { show(); ask({ type: 'historyChange', msg: { action: 'POP' } }) })
document.getElementById('next').onclick = () => {
  history.pushState(step() + 1, '')
  show()
  ask({ type: 'historyChange', msg: { action: 'PUSH' } })
}
document.getElementById('sign').onclick = () => ask({ cmd: 'passkey' })
document.getElementById('state').onclick = () => ask({ cmd: 'passkeyState' })
show()`

/** Tries out how a page of the exchange talks to the app. No button of the app leads to it. */
export const testPage = (name: string) => `<!doctype html>
<meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${name}</title>
<style>
body{margin:0;padding:24px;background:#121212;color:#eee;font:16px sans-serif}
button{display:block;margin:12px 0;padding:12px 16px;border:0;border-radius:5px;background:#00a5ff;color:#fff;font:inherit}
pre{white-space:pre-wrap;word-break:break-all;color:#888}
</style>
<h1>${name}</h1>
<p><span id="user"></span> · <span id="language"></span> · <span id="step"></span></p>
<button id="next">Next step</button><button id="sign">Sign with passkey</button><button id="state">Passkey state</button>
<a href="/support/?more" style="color:#00a5ff">Help</a>
<pre id="answer"></pre>
<script>{${script}}</script>`
