import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Core } from '@/core/Core'
import type { Loader } from '@/core/loading/Loader'
import { ListSkeleton } from './ListSkeleton'
import { LoadFailed } from './LoadFailed'

type Props = {
  /** Without one there is nothing to wait for, such as for a guest, unless it is still asked whose session this is. */
  loader?: Pick<Loader<unknown>, 'isKnown' | 'hasFailed' | 'load'>
  children: ReactNode
}

/** Shows its children as soon as the value that they are about is known. */
export const WhenKnown = observer(({ loader, children }: Props) => {
  if (loader ? loader.isKnown : !Core.Launcher.user.isRestoring) return children
  if (loader?.hasFailed) return <LoadFailed onRetry={loader.load} />
  return (
    <View style={styles.loading}>
      <ListSkeleton />
    </View>
  )
})

const styles = StyleSheet.create({ loading: { flexGrow: 1 } })
