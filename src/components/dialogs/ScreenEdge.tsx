import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

type Props = { at: 'top' | 'bottom'; color?: string }

/** As high as the system's bar at that edge. In a window, what reaches the edge keeps its content clear with it. */
export const ScreenEdge = ({ at, color }: Props) => (
  <View style={{ height: useSafeAreaInsets()[at], backgroundColor: color }} />
)
