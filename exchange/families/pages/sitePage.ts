/*
 * Renders a site's text in each language into one HTML page and lets the browser choose which
 * article to show. The styles hide the articles except the one whose lang equals that of the root
 * element. The script sets that from the stored language, or else the browser's, by prefix:
 * "pt-BR" selects pt, and an unknown language selects en.
 */
import type { Site } from '../../desks/promotions/sites'

/**
 * The order matters: 0, 1 and 2 index the site's texts. A new language needs its text at the same
 * position in titles, intros and parts.
 */
const languages = ['en', 'zh', 'pt']

const article = ({ title, intro, parts }: Site, language: number) => `<article lang="${languages[language]}">
<h1>${title[language]}</h1><p>${intro[language]}</p>
${parts.map(([head, body]) => `<section><h2>${head[language]}</h2><p>${body[language]}</p></section>`).join('')}
</article>`

/** A web page in all languages. It shows that of the app, which the app leaves in the page's storage. */
export const sitePage = (site: Site) => `<!doctype html>
<meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>${site.title[0]}</title>
<style>
body{margin:0;padding:8px 20px 24px;background:#121212;color:#eee;font:15px/1.5 sans-serif}
h1{font-size:22px}h2{margin:0 0 4px;font-size:15px}p{margin:0;color:#aaa}
section{margin-top:12px;padding:14px;border-radius:8px;background:#1e1e1e}
article{display:none}${languages.map((name) => `:root[lang=${name}] [lang=${name}]`).join()}{display:block}
</style>
${languages.map((_, language) => article(site, language)).join('')}
<script>
let language = navigator.language
// Browsers deny a cross-origin frame access to its storage.
try { language = localStorage.getItem('lang') ?? language } catch {}
document.documentElement.lang = ${JSON.stringify(languages)}.find((name) => language.startsWith(name)) ?? 'en'
</script>`
