type BeforeLoad = {
  token?: string
  /** The hosts that may get the token: a link may have led to any page. */
  hosts: string[]
  language: string
  supportAddress: string
  /** What the screen adds. */
  script?: string
}

/** A value as a text or list of the page's script, whatever characters it holds. */
const literal = (value: unknown) =>
  JSON.stringify(value).replace(
    /[\u2028\u2029<]/g,
    (sign) => `\\u${sign.charCodeAt(0).toString(16).padStart(4, '0')}`,
  )

const setToken = (token: string, hosts: string[]) =>
  `if (typeof location !== 'undefined' && ${literal(hosts)}.indexOf(location.host) >= 0)
  document.cookie = ${literal(`TOKEN=${token};Path=/`)};`

/** Runs in a page before its own content and gives it what it needs to know of the app. */
export const beforeLoadScript = ({ token, hosts, language, supportAddress, script = '' }: BeforeLoad) => `
${token ? setToken(token, hosts) : ''}
window.postMessage(document.cookie);
localStorage.setItem('lang', ${literal(language)});
localStorage.setItem('csUrl', ${literal(supportAddress)});
${script}`

/** Runs in a loaded page and steps its history back when the app says so. */
export const goBackScript = `(function () {
  var target = /Android/.test(navigator.userAgent) ? document : window;
  target.addEventListener('message', function (event) {
    try {
      if (JSON.parse(event.data).msg === 'goBack') history.back();
    } catch (error) {
      // The event may hold the page's cookies, so it isn't written out.
      console.log('A message that is not JSON');
    }
  });
})();`
