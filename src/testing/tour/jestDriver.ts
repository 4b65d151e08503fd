import { fireEvent, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { door } from '@/core/app/journeyDoor'
import { answered } from '../soon'
import type { Control, Driver } from './makeVisit'

type Node = typeof screen.root

declare const requestsUnderWay: () => number

/** React draws in tasks of its own, and one drawing may lead to the next. */
async function reactIsIdle() {
  for (let task = 0; task < 10; task += 1) await new Promise(setImmediate)
}

const isHost = (node: Node) => typeof node.type === 'string'
const isHidden = ({ props }: Node) =>
  props['aria-hidden'] || StyleSheet.flatten(props.style)?.display === 'none' || props.testID === 'main-menu'

const known: Node[] = []
const idOf = (node: Node) => (known.includes(node) ? known.indexOf(node) : known.push(node) - 1)

/**
 * The texts under a node; its controls are added to `controls`. Throws at a text outside <Text>, as a phone does,
 * and at one that would outgrow its place with the phone's font size.
 */
function read(node: Node, controls: Control[], parent = ''): string {
  if (isHost(node) && isHidden(node)) return ''
  const host = isHost(node) ? String(node.type) : parent
  const place = controls.length
  const parts = node.children.map((child) => {
    if (typeof child !== 'string') return read(child, controls, host)
    if (host !== 'Text') throw new Error(`The text "${child}" stands in <${host}>, outside <Text>`)
    return child
  })
  const text = parts.filter(Boolean).join(host === 'Text' ? '' : ' ')
  if (!isHost(node)) return text
  // A text inside another follows that one.
  if (/^Text/.test(host) && parent !== 'Text' && node.props.allowFontScaling !== false)
    throw new Error(`The text "${text}" follows the phone's font size`)

  const {
    role,
    accessibilityRole = role,
    accessibilityLabel,
    accessibilityState,
    value,
    placeholder,
  } = node.props
  if (['button', 'tab'].includes(accessibilityRole) && !accessibilityState?.disabled) {
    controls.splice(place, 0, {
      id: idOf(node),
      label: accessibilityLabel ?? text,
      isTab: accessibilityRole === 'tab',
      isSelected: !!accessibilityState?.selected,
    })
  }
  return host === 'TextInput' ? `${value ?? ''} ${placeholder ?? ''}` : text
}

/** Drives the app that Jest has rendered, in English. */
export const jestDriver: Driver = {
  language: 'en-US',
  open: ({ route, params }) => door.openAnew(route, params),
  press: async (id) => fireEvent.press(known[id]!),
  async look() {
    await reactIsIdle()
    // The loading state must be valid too.
    read(screen.UNSAFE_root, [])
    do {
      await answered()
      await reactIsIdle()
    } while (requestsUnderWay())
    const controls: Control[] = []
    const text = read(screen.UNSAFE_root, controls)
    return { text: [text, ...controls.map(({ label }) => label)].join('\n'), controls }
  },
}
