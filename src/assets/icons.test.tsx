/*
 * Renders the icon tables with react-native-svg and checks the colours that reach the native
 * shapes. `entries` flattens the nested tables to dotted keys, and `draw` renders one entry and
 * collects its shapes and gradient ids. The tests use these to check visibility, gradient ids and
 * which icons take the caller's colour; the last one only looks up keys.
 */
import { render } from '@testing-library/react-native'
import { processColor } from 'react-native'
import { SvgXml } from 'react-native-svg'
import type { ReactTestRendererJSON } from 'react-test-renderer'
import { AssetIcons } from './AssetIcons'
import { DrawerIcons } from './DrawerIcons'
import type { Drawing } from './drawn/Drawing'
import { glyphs } from './drawn/glyphs'
import { HomeIcons } from './HomeIcons'
import { Icons } from './Icons'
import { ModalIcons } from './ModalIcons'
import { ResultPictures } from './ResultPictures'
import { SecurityIcons } from './SecurityIcons'
import { SettingIcons } from './SettingIcons'
import { Svgs } from './Svgs'
import { TrendIcons } from './TrendIcons'

type Entry = string | Drawing
type Table = { [key: string]: Entry | Table }
/**
 * A plain colour arrives as a number in `payload`, a gradient as its id in `brushRef`.
 */
type Brush = { payload?: number; brushRef?: string } | null
type Shape = { fill?: Brush; stroke?: Brush }

const texts: Table = {
  AssetIcons,
  DrawerIcons,
  HomeIcons,
  Icons,
  ModalIcons,
  ResultPictures,
  SecurityIcons,
  SettingIcons,
  TrendIcons,
}

/**
 * Nested tables add their key and a dot, as in `Svgs.security.phone`. An empty table such as
 * `Svgs.setting` gives no entries.
 */
const entries = (table: Table, path = ''): [string, Entry][] =>
  Object.entries(table).flatMap(([key, entry]): [string, Entry][] =>
    typeof entry === 'object' ? entries(entry, `${path}${key}.`) : [[path + key, entry]],
  )

/**
 * It must be a colour that no icon sets itself, or `takesCaller` would take the icon's own colour
 * for the caller's.
 */
const callerColor = '#123456'

/** What the phone draws: each shape with the colours that it sets or inherits, and the gradients by name. */
function draw(Picture: Entry) {
  const shapes: Shape[] = []
  const gradients: string[] = []
  const visit = (node: ReactTestRendererJSON, inherited: Shape) => {
    // `propList` names the props that were set on the node itself. The others are skipped, so that
    // they don't overwrite inherited colours.
    const set = Object.entries(node.props).filter(([name]) => node.props.propList?.includes(name))
    const colors = { ...inherited, ...Object.fromEntries(set) }
    if (node.type === 'RNSVGLinearGradient') gradients.push(node.props.name)
    if (/Path|Circle|Rect|Ellipse/.test(node.type)) shapes.push(colors)
    for (const child of node.children ?? []) if (typeof child !== 'string') visit(child, colors)
  }
  // Only `fill` is passed. `Picture` copies it to the stroke of a drawing, while a text gets no
  // stroke from the caller.
  const look = { fill: callerColor }
  const picture =
    typeof Picture === 'string' ? (
      <SvgXml xml={Picture} {...look} />
    ) : (
      <Picture width={20} height={20} {...look} />
    )
  const tree = render(picture).toJSON()
  if (tree && !Array.isArray(tree)) visit(tree, {})
  return { shapes, gradients }
}

const takesCaller = (brush?: Brush) => brush?.payload === processColor(callerColor)

test('every icon draws, and no two pictures share the id of a gradient', () => {
  const owners = new Map<string, Entry>()
  for (const [key, entry] of entries({ ...texts, Svgs, glyphs })) {
    const { shapes, gradients } = draw(entry)
    const isVisible = shapes.some(({ fill, stroke }) => fill || stroke)
    // The key stands on both sides so that a failure names the icon.
    expect([key, isVisible]).toEqual([key, true])
    for (const brush of shapes.flatMap(({ fill, stroke }) => [fill, stroke]))
      if (brush?.brushRef) expect([key, gradients]).toEqual([key, expect.arrayContaining([brush.brushRef])])
    for (const id of gradients) {
      // Owners are compared by entry, not by key: `earn.depositCrypto` and `home.new.deposit` are
      // one drawing under two keys and may share an id, but two different pictures may not.
      expect([key, owners.get(id) ?? entry]).toEqual([key, entry])
      owners.set(id, entry)
    }
  }
})

test('the caller colours the icons that leave their colour open, and no other', () => {
  const open = entries(texts)
    .filter(([, text]) => draw(text).shapes.some(({ fill }) => takesCaller(fill)))
    .map(([key]) => key)
  // The keys are sorted before the comparison, so this list must stay in alphabetical order,
  // whatever the order of the tables.
  expect(open.sort()).toEqual([
    'DrawerIcons.logout',
    'HomeIcons.yavroWhiteIcon',
    'Icons.back',
    'Icons.close',
    'Icons.down',
    'Icons.downSort',
    'Icons.favor',
    'Icons.filter',
    'Icons.reload',
    'Icons.right',
    'Icons.upSort',
  ])
})

// The flags tell whether any shape shows the caller's colour as its fill or its stroke. The caller
// passes only a fill, so a stroke in that colour proves that `Picture` copied it.
test.each([
  ['a line takes the fill', Svgs.security.phone, { fill: false, stroke: true }],
  ['a solid shape gets no outline', Svgs.other.down, { fill: true, stroke: false }],
  ['a coin keeps its colours', Svgs.commodity.btc!, { fill: false, stroke: false }],
  ['a picture keeps its colours', Svgs.rewards.banner, { fill: false, stroke: false }],
])('drawings: %s', (_, Drawn, expected) => {
  const { shapes } = draw(Drawn)
  expect(shapes.some(({ fill }) => takesCaller(fill))).toBe(expected.fill)
  expect(shapes.some(({ stroke }) => takesCaller(stroke))).toBe(expected.stroke)
})

test('every shortcut button finds its picture', () => {
  const buttons =
    'spot deposit financialEarn rewards support faq transfer withdraw more margin perpetual binary demoTrading buyCrypto history c2c referral binaryPrize about announcement'
  for (const key of buttons.split(' '))
    expect([key, HomeIcons.newIcon[key]]).toEqual([key, expect.any(String)])
})
