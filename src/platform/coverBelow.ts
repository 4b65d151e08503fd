import { AccessibilityInfo, Keyboard, type View } from 'react-native'

type Sibling = { readonly previousElementSibling: Sibling | null; setNativeProps(props: object): void }

/** How many open layers lie over each view. */
const layersOver = new Map<Sibling, number>()

function cover(view: Sibling, change: 1 | -1) {
  const layers = (layersOver.get(view) ?? 0) + change
  if (layers) layersOver.set(view, layers)
  else layersOver.delete(view)
  const importantForAccessibility = layers ? 'no-hide-descendants' : 'auto'
  view.setNativeProps({ accessibilityElementsHidden: layers > 0, importantForAccessibility })
}

/**
 * Takes the focus into a layer and hides from screen readers what was drawn before it in the same view. Returns
 * how to end that.
 */
export function coverBelow(layer: View): () => void {
  // It stays up over whatever opens, and on iOS would lie over it.
  Keyboard.dismiss()
  const covered: Sibling[] = []
  let below = (layer as unknown as Sibling).previousElementSibling
  for (; below; below = below.previousElementSibling) covered.push(below)
  for (const view of covered) cover(view, 1)
  AccessibilityInfo.sendAccessibilityEvent(layer, 'focus')
  return () => {
    // A field in the layer would keep it until the layer has faded out.
    Keyboard.dismiss()
    for (const view of covered) cover(view, -1)
  }
}
