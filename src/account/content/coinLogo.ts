import { parse, type XmlAST } from 'react-native-svg'
import { commodity } from '@/assets/svgs/commodity'
import { buildConfig } from '@/platform/buildConfig'
import type { LogoType } from './LOGO_TYPES'

export type CoinLogo = {
  type: LogoType
  /** The SVG document. */
  source: string
  /** Its embedded bitmap, and the bitmap's share of the drawing's size. */
  img?: string
  imgRate: number
  hasCircle: boolean
  hasMask: boolean
}

/** All elements in document order, parsed as the SVG renderer will parse them. */
function elementsOf(source: string): XmlAST[] {
  const elements: XmlAST[] = []
  const visit = (element: XmlAST) => {
    elements.push(element)
    for (const child of element.children) if (typeof child === 'object') visit(child)
  }
  parse(source, (root) => {
    visit(root)
    return root
  })
  return elements
}

const sizeOf = (element?: XmlAST) =>
  Math.max(
    ...[element?.props.width, element?.props.height].map(
      (length) => Number(String(length ?? '').replace(/[^\d.]/g, '')) || 0,
    ),
  )

/** Parses a logo file. For a missing file the host responds with a document that is not SVG. */
export function readLogo(source: string): CoinLogo | undefined {
  const elements = elementsOf(source)
  if (elements[0]?.tag !== 'svg') return undefined
  const named = (tag: string) => elements.find((element) => element.tag === tag)
  const [size, image] = [sizeOf(elements[0]), named('image')]
  return {
    type: 'NONE',
    source,
    img: image?.props.xlinkHref as string | undefined,
    imgRate: size && sizeOf(image) / size,
    hasCircle: !!named('circle'),
    hasMask: !!named('mask'),
  }
}

const timeout = 10_000

async function load(address: string) {
  const abort = new AbortController()
  const timer = setTimeout(() => abort.abort(), timeout)
  try {
    const answer = await fetch(address, { signal: abort.signal })
    if (answer.status >= 500) throw new Error(`Logos: status ${answer.status}`)
    return await answer.text()
  } finally {
    clearTimeout(timer)
  }
}

/** The logo of a coin without a built-in icon, if the host has one. Rejects when the host doesn't answer. */
export async function fetchLogo(code: string): Promise<CoinLogo | undefined> {
  if (commodity[code.toLowerCase()]) return undefined
  const file = `${encodeURIComponent(code.toUpperCase())}.svg`
  const source = await load(`${buildConfig.LOGO_DOMAIN}/vmicon/${file}?t=${Date.now()}`)
  try {
    return readLogo(source)
  } catch {
    return undefined
  }
}
