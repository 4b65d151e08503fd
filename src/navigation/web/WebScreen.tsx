import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { CenterTitleBar } from '@/components/bars/CenterTitleBar'
import { appTheme } from '@/core/theme/appTheme'
import { navigator } from '../route/navigator'
import { MyWebview } from './MyWebview'
import { useWebViewRouterChange } from './useWebViewRouterChange'

type Props = Omit<ComponentProps<typeof MyWebview>, 'source' | 'webViewProps'> & {
  title: string
  /** Only the title bar shows until there is one. */
  source?: string
}

/** A web page under a title bar whose arrow steps back in the page first. */
export function WebScreen({ title, source, ...page }: Props) {
  const { webViewProps, handleBack } = useWebViewRouterChange(navigator)
  return (
    <View style={styles.page}>
      <CenterTitleBar title={title} back={handleBack} />
      {source ? <MyWebview source={source} webViewProps={webViewProps} {...page} /> : null}
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: appTheme.colors.background } })
