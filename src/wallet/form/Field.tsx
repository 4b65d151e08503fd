/*
 * Sets a label, with an optional aside in the same row, above whatever control it is given. An
 * empty aside is dropped, because React Native rejects bare strings outside Text.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/uiKit'
import { walletStyles } from '../walletStyles'

type Props = { label: string; aside?: string; children: ReactNode }

/** A control under its label. */
export const Field = ({ label, aside, children }: Props) => (
  <View style={styles.field}>
    <View style={walletStyles.spread}>
      <Text style={walletStyles.label}>{label}</Text>
      {!!aside && <Text style={walletStyles.caption}>{aside}</Text>}
    </View>
    {children}
  </View>
)

const styles = StyleSheet.create({ field: { gap: 8 } })
