/*
 * Builds the complete page that ArticleBody shows: the app's font and colours, the article's
 * markup as rewritten by safeHtml, and a script that posts the height of the content. ArticleBody
 * accepts a message of digits alone as its new height, so the script must post nothing but the
 * number.
 */
import { uuid } from '@/core/texts/uuid'
import { appTheme } from '@/core/theme/appTheme'
import { fontFace } from '../../fontFace'
import { safeHtml } from './safeHtml'

const { colors } = appTheme

/**
 * flow-root keeps the margins of the first and last elements inside the body, so that they count
 * towards the reported height.
 */
const style = `
html { overflow: hidden; background: ${colors.background}; }
body { display: flow-root; margin: 0; padding: 0; font: 14px/20px IBMPlexSans, sans-serif; overflow-wrap: anywhere; }
p { margin: 0; padding: 0; font-size: 14px; line-height: 20px; }
img { width: 100%; object-fit: contain; }`

// Pictures grow as they load, so the height is reported whenever it changes.
const script = `
const report = () => {
  const height = String(document.body.scrollHeight)
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(height)
  else window.parent.postMessage(height, '*')
}
addEventListener('DOMContentLoaded', () => {
  document.body.style.color = '${colors.black}'
  report()
  for (const picture of document.images) {
    picture.removeAttribute('height')
    picture.style.removeProperty('height')
  }
  new ResizeObserver(report).observe(document.body)
})`

/** The page of a news article. Its policy lets no script run but ours. */
export function articleDocument(content: string) {
  // Each page gets a new nonce, which must be the same in the policy and on the script tag, or the
  // height script would not run.
  const nonce = uuid()
  // Inline styles have to be allowed for the style block and for the style attributes that
  // safeHtml keeps.
  const policy = `default-src 'none'; img-src http: https: data:; font-src * file:; style-src 'unsafe-inline'; script-src 'nonce-${nonce}'; form-action 'none'; base-uri 'none'`
  return `<!DOCTYPE html>
<html>
<head>
<meta charset="UTF-8">
<meta name="viewport" content="width=device-width, initial-scale=1.0, maximum-scale=1.0">
<meta http-equiv="Content-Security-Policy" content="${policy}">
<style>${fontFace()}${style}</style>
<script nonce="${nonce}">${script}</script>
</head>
<body>${safeHtml(content)}</body>
</html>`
}
