/*
 * Turns a parsed HTML tree into React Native views and texts. `drawFlow` sorts sibling nodes into
 * blocks and runs of inline content; `drawBlock` lays out a block and calls `drawFlow` again for
 * its content, while `drawInline` nests texts within a run. The text style travels down as an
 * argument and grows with each tag, because a `View` passes no text style to its children.
 */
import { Fragment, type ReactNode, useMemo } from 'react'
import { StyleSheet, type TextStyle, View } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { openBrowser } from '@/platform/browser'
import { Text } from '../text/Text'
import { HtmlPicture } from './HtmlPicture'
import { type HtmlElement, type HtmlNode, parseHtml } from './parseHtml'

const { colors, guide } = appTheme

const bold: TextStyle = { fontWeight: '600' }
const heading: TextStyle = { ...bold, fontSize: guide.fontSize.L, lineHeight: 24 }
/** How a tag changes the text in it. */
const looks = new Map<string, TextStyle>([
  ...['h1', 'h2', 'h3'].map((tag) => [tag, heading] as const),
  ...['h4', 'h5', 'h6', 'b', 'strong', 'th'].map((tag) => [tag, bold] as const),
  ...['i', 'em'].map((tag) => [tag, { fontStyle: 'italic' }] as const),
  ...['s', 'del'].map((tag) => [tag, { textDecorationLine: 'line-through' }] as const),
  ['u', { textDecorationLine: 'underline' }],
  ['blockquote', { color: colors.grey8 }],
])
const blockTag = /^(p|div|section|h[1-6]|ul|ol|li|blockquote|table|tr|td|th|hr|img)$/

/**
 * An inline tag with a block anywhere inside counts as a block too, since its content can't be
 * drawn within a single text. This also covers tags such as "tbody", through their rows.
 */
const isBlock = (node: HtmlNode): node is HtmlElement =>
  typeof node !== 'string' && (blockTag.test(node.tag) || node.children.some(isBlock))
/**
 * A "br" has no children and so counts as blank.
 */
const isBlank = (node: HtmlNode): boolean =>
  typeof node === 'string' ? !node.trim() : node.children.every(isBlank)
/**
 * Leaves out the texts between list items, such as line breaks, which would otherwise take a
 * number.
 */
const elementsOf = ({ children }: HtmlElement) => children.filter((node) => typeof node !== 'string')

/** The parts never change order, so the index is a safe key. */
const drawEach = <Part,>(parts: Part[], draw: (part: Part, place: number) => ReactNode) =>
  // biome-ignore lint/suspicious/noArrayIndexKey: see above.
  parts.map((part, place) => <Fragment key={place}>{draw(part, place)}</Fragment>)

function drawInline(node: HtmlNode, outer: TextStyle): ReactNode {
  if (typeof node === 'string') return node
  if (node.tag === 'br') return '\n'
  // The parser sets an address only for web links; other links are drawn as plain text.
  const link = node.tag === 'a' ? node.address : undefined
  // The later entry wins: a tag's look overrides the inherited one, and the link colour overrides
  // both.
  const look = { ...outer, ...looks.get(node.tag), ...(link && { color: colors.primary }) }
  // A browser that fails to open is ignored, so the tap has no effect and leaves no unhandled
  // rejection.
  const press = link && { role: 'link' as const, onPress: () => openBrowser(link).catch(() => {}) }
  return (
    <Text style={look} {...press}>
      {drawEach(node.children, (child) => drawInline(child, look))}
    </Text>
  )
}

/** Stacks the blocks; inline content between two blocks becomes a paragraph. */
function drawFlow(nodes: HtmlNode[], look: TextStyle): ReactNode {
  // An element stands for a block, an array for a run of inline nodes. "bare <h2>Head</h2> tail"
  // gives ["bare "], the h2 and ["tail"].
  const parts: (HtmlElement | HtmlNode[])[] = []
  for (const node of nodes) {
    const last = parts.at(-1)
    if (isBlock(node)) parts.push(node)
    else if (Array.isArray(last)) last.push(node)
    else parts.push([typeof node === 'string' ? node.trimStart() : node])
  }
  return drawEach(parts, (part) => {
    // The block's own look is added here, so `drawBlock` receives the finished style and must not
    // add it again.
    if (!Array.isArray(part)) return drawBlock(part, { ...look, ...looks.get(part.tag) })
    // The white space between two tags would otherwise become an empty paragraph with a gap on
    // both sides.
    if (part.every(isBlank)) return null
    return <Text style={look}>{drawEach(part, (node) => drawInline(node, look))}</Text>
  })
}

function drawBlock(block: HtmlElement, look: TextStyle): ReactNode {
  switch (block.tag) {
    case 'img':
      // A picture without an accepted address draws nothing.
      return block.address && <HtmlPicture address={block.address} />
    case 'hr':
      return <View style={styles.rule} />
    case 'ul':
    case 'ol':
      // Each direct child element becomes an item, numbered by its place: the first gets "1.",
      // whatever its tag.
      return (
        <View style={styles.list}>
          {drawEach(elementsOf(block), (item, place) => (
            <View style={styles.item}>
              <Text style={[look, styles.marker]}>{block.tag === 'ol' ? `${place + 1}.` : '•'}</Text>
              <View style={styles.itemText}>{drawFlow(item.children, look)}</View>
            </View>
          ))}
        </View>
      )
    case 'table':
      return <View>{drawFlow(block.children, look)}</View>
    case 'tr':
      return <View style={styles.row}>{drawFlow(block.children, look)}</View>
    case 'td':
    case 'th':
      return <View style={styles.cell}>{drawFlow(block.children, look)}</View>
    case 'blockquote':
      return <View style={styles.quote}>{drawFlow(block.children, look)}</View>
    // Paragraphs, headings and plain containers add no view. Their parts join the surrounding flow
    // and are spaced by its `gap`.
    default:
      return drawFlow(block.children, look)
  }
}

/**
 * Renders an HTML fragment with native texts and images. No script runs, and unknown tags show only their
 * text.
 */
export function Html({ html }: { html: string }) {
  // Parses again only when the HTML changes, not on each render of the parent.
  const content = useMemo(() => drawFlow(parseHtml(html), plain), [html])
  return <View style={styles.flow}>{content}</View>
}

/**
 * The style that every text starts from; tags only override parts of it.
 */
const plain: TextStyle = { fontSize: guide.fontSize.M, lineHeight: 20, color: colors.black }
const styles = StyleSheet.create({
  flow: { gap: 12 },
  rule: { height: 1, backgroundColor: colors.greyOutline },
  list: { gap: 6 },
  item: { flexDirection: 'row' },
  marker: { minWidth: 20, color: colors.grey8 },
  itemText: { flex: 1, gap: 6 },
  row: { flexDirection: 'row', gap: 12, borderBottomWidth: 1, borderBottomColor: colors.greyOutline },
  cell: { flex: 1, paddingVertical: 8 },
  quote: { gap: 12, paddingLeft: 12, borderLeftWidth: 2, borderLeftColor: colors.grey6 },
})
