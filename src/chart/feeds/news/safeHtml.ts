/**
 * Rewrites article markup in two passes. The first cuts out hidden tags with their content, up to
 * the end of the text if one is never closed; it has to come first, since the second drops only
 * the tag and would leave a script's code as text. The second rebuilds listed tags through
 * safeAttributes, drops others but keeps the text between them, and escapes stray brackets.
 */
const textTags = new Set(
  `a b blockquote br caption center cite code dd del div dl dt em figcaption figure font h1 h2 h3 h4 h5 h6 hr i img ins
  li mark ol p pre s section small span strong sub sup table tbody td tfoot th thead tr u ul`.split(/\s+/),
)
const plainAttributes = new Set(['alt', 'align', 'color', 'colspan', 'rowspan', 'height', 'width', 'style'])

/** The content of these tags is never shown. */
const hiddenTags =
  /<!--[\s\S]*?(?:-->|$)|<(script|style|head|iframe|object|svg|template)\b[\s\S]*?(?:<\/\1\s*>|$)/gi
/**
 * Quoted values may contain ">". A bracket that starts no complete tag falls to the last
 * alternative, which has no name group.
 */
const tagOrBracket = /<(\/?)([a-z][a-z\d:-]*)(?=[\s/>])((?:"[^"]*"|'[^']*'|[^'"<>])*)>|</gi
const attribute = /([^\s"'=/]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|(\S+))/g
const pictureAddress = /^\s*(https?:|data:image\/)/i

function safeAttributes(tag: string, attributes: string) {
  // Of the three value groups one matches and the others join as empty text, so height=4 gives
  // "4".
  return [...attributes.matchAll(attribute)]
    .map(([, name = '', ...quoted]) => ({ name: name.toLowerCase(), value: quoted.join('') }))
    .filter(
      ({ name, value }) =>
        plainAttributes.has(name) || (tag === 'img' && name === 'src' && pictureAddress.test(value)),
    )
    .map(({ name, value }) => ` ${name}="${value.replaceAll('"', '&quot;')}"`)
    .join('')
}

/** An article's markup without scripts or links. Every tag is rebuilt from an allowlist. */
export const safeHtml = (html: string) =>
  html
    .replace(hiddenTags, '')
    .replace(tagOrBracket, (_, slash: string, name: string | undefined, attributes: string) => {
      if (!name) return '&lt;'
      const tag = name.toLowerCase()
      if (!textTags.has(tag)) return ''
      return slash ? `</${tag}>` : `<${tag}${safeAttributes(tag, attributes)}>`
    })
