/**
 * Wraps a title and a body in one styled HTML document, which the sign-in and consent pages below
 * fill in. Both strings go into the markup as they are, and the title appears as the tab title and
 * the heading. The sign-in script stops the form's own submission, posts the fields with an access
 * token built from the e-mail to the window that opened it, and leaves the closing to others. The
 * consent script instead moves on to the callback path, with a token and verifier when authorized
 * or with denied when cancelled.
 */
export const frame = (title: string, body: string) => `<!doctype html>
<meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${title}</title>
<style>
  body { margin: 0; padding: 32px 24px; background: #fff; color: #222; font: 16px sans-serif }
  label { display: block; margin: 16px 0; font-size: 14px; color: #555 }
  input { display: block; box-sizing: border-box; width: 100%; margin-top: 6px; padding: 10px; font: inherit }
  button { margin: 8px 8px 0 0; padding: 12px 20px; border: 0; border-radius: 5px; font: inherit }
  button:first-of-type { background: #1a73e8; color: #fff }
</style>
<h2>${title}</h2>
${body}`

/** Simulates Google or Apple sign-in: the tester enters an identity, which is sent to the app. */
export const providerPage = (isApple: boolean) =>
  frame(
    `Sign in with ${isApple ? 'Apple' : 'Google'} (stand-in)`,
    `<form>
  <label>Account id<input name="userID" value="${isApple ? 'apple-1' : 'google-1'}"></label>
  <label>E-mail (empty: not shared)<input name="email" value="${isApple ? '' : 'ana@mail.test'}"></label>
  <label>Name<input name="userName" value="${isApple ? '' : 'Ana Lima'}"></label>
  <button>Continue</button><button type="button" onclick="window.close()">Cancel</button>
</form>
<script>
  document.forms[0].onsubmit = (event) => {
    event.preventDefault()
    const result = Object.fromEntries(new FormData(event.target))
    opener.postMessage({ ...result, accessToken: 'token:' + result.email }, '*')
  }
</script>`,
  )

/** Simulates Twitter's consent page; both choices lead to the exchange's callback URL. */
export const twitterPage = (token: string) =>
  frame(
    'Authorize Yavro to use your account? (stand-in)',
    `<button onclick="answer('oauth_token=${token}&oauth_verifier=verifier-${token}')">Authorize app</button>
<button onclick="answer('denied=${token}')">Cancel</button>
<script>
  // Uses replace(): navigating this frame would add an entry to the app's browser history.
  const answer = (query) => location.replace('/dev/twitter/callback?' + query)
</script>`,
  )

/**
 * Built once on loading, since nothing in it depends on the request.
 */
export const twitterCallbackPage = frame('Back to Yavro', '')
