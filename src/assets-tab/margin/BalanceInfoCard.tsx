/*
 * Draws an outlined card with a caption above a body, which the caller fills through children and
 * can lay out through childrenStyle.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Text } from '@/components/text/Text'
import { assetStyles } from '../assetStyles'

type Props = { title: string; childrenStyle?: StyleProp<ViewStyle>; children: ReactNode }

/** One of the outlined cards of the margin account. */
export const BalanceInfoCard = ({ title, childrenStyle, children }: Props) => (
  <View role="group" aria-label={title} style={[assetStyles.outlined, styles.card]}>
    <Text style={assetStyles.caption}>{title}</Text>
    <View style={[styles.body, childrenStyle]}>{children}</View>
  </View>
)

/**
 * Cards in a row share its width equally. BalanceInfo counts this padding in the 24 it subtracts
 * for a column, so change both together.
 */
const styles = StyleSheet.create({
  card: { flex: 1, padding: 11 },
  body: { flexGrow: 1, marginTop: 6 },
})
