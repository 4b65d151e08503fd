export type HtmlElement = { tag: string; address?: string; children: HtmlNode[] }
export type HtmlNode = HtmlElement | string

/** The content of these tags is never shown. */
const hiddenTags =
  /<!--[\s\S]*?(?:-->|$)|<(script|style|head|iframe|object|svg|template)\b[\s\S]*?(?:<\/\1\s*>|$)/gi
const tags = /<(\/?)([a-z][a-z\d:-]*)(?=[\s/>])((?:"[^"]*"|'[^']*'|[^'"<>])*)>/gi
const empty = new Set(['br', 'hr', 'img', 'input', 'meta', 'link', 'col', 'wbr', 'source', 'embed'])
/** These tags are closed implicitly by the next tag of the same name. */
const siblings = new Set(['p', 'li', 'td', 'th', 'tr'])
const maxDepth = 24

const entities = new Map(
  Object.entries({
    amp: '&',
    lt: '<',
    gt: '>',
    quot: '"',
    apos: "'",
    nbsp: '\u00a0',
    ndash: '–',
    mdash: '—',
    hellip: '…',
    middot: '·',
    bull: '•',
    lsquo: '‘',
    rsquo: '’',
    ldquo: '“',
    rdquo: '”',
    times: '×',
    le: '≤',
    ge: '≥',
    rarr: '→',
    copy: '©',
    reg: '®',
    euro: '€',
    yen: '¥',
  }),
)
/** Entities such as "&atilde;" are a letter and the name of its accent. */
const accents = new Map(
  Object.entries({
    grave: '\u0300',
    acute: '\u0301',
    circ: '\u0302',
    tilde: '\u0303',
    uml: '\u0308',
    cedil: '\u0327',
  }),
)

function signOf(name: string) {
  if (name.startsWith('#')) {
    const code = Number(name.slice(1).replace(/^x/i, '0x'))
    return code > 0 && code <= 0x10ffff ? String.fromCodePoint(code) : undefined
  }
  const accent = accents.get(name.slice(1))
  return accent ? (name.charAt(0) + accent).normalize() : entities.get(name)
}

const decode = (text: string) => text.replace(/&(#?\w+);/g, (whole, name: string) => signOf(name) ?? whole)

/** The address of a link or an image. Only web addresses are accepted. */
function addressIn(attributes: string) {
  const found = /\s(?:href|src)\s*=\s*(?:"([^"]*)"|'([^']*)'|(\S+))/i.exec(attributes)
  const address = decode(found?.[1] ?? found?.[2] ?? found?.[3] ?? '').trim()
  return /^https?:\/\//i.test(address) ? address : undefined
}

/** Parses a fragment into a tree of tag names, web addresses and texts. All other attributes are dropped. */
export function parseHtml(html: string): HtmlNode[] {
  const source = html.replace(hiddenTags, '')
  const root: HtmlElement = { tag: '', children: [] }
  const open: HtmlElement[] = []
  const add = (node: HtmlNode) => node && (open.at(-1) ?? root).children.push(node)
  const addText = (text: string) => add(decode(text.replace(/[ \t\r\n]+/g, ' ')))
  let place = 0
  for (const { 0: whole, 1: slash, 2: name = '', 3: attributes = '', index } of source.matchAll(tags)) {
    addText(source.slice(place, index))
    place = index + whole.length
    const tag = name.toLowerCase()
    if (slash) {
      const at = open.map((element) => element.tag).lastIndexOf(tag)
      if (at >= 0) open.length = at
      continue
    }
    if (siblings.has(tag) && open.at(-1)?.tag === tag) open.pop()
    const element = { tag, address: addressIn(attributes), children: [] }
    add(element)
    if (!empty.has(tag) && open.length < maxDepth) open.push(element)
  }
  addText(source.slice(place))
  return root.children
}
