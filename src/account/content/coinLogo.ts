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

/** The logo of a coin without a built-in icon, if the host has one. */
export async function fetchLogo(code: string): Promise<CoinLogo | undefined> {
  if (commodity[code.toLowerCase()]) return undefined
  const file = `${encodeURIComponent(code.toUpperCase())}.svg`
  try {
    const answer = await fetch(`${buildConfig.LOGO_DOMAIN}/vmicon/${file}?t=${Date.now()}`)
    return readLogo(await answer.text())
  } catch {
    return undefined
  }
}
