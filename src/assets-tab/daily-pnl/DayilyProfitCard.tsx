/*
 * Lays out a titled block with an optional control opposite the title, and leaves the content
 * below to the caller.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

type Props = {
  title: string
  /** Shown opposite the title. */
  control?: ReactNode
  children: ReactNode
}

/**
 * Without a control the header holds just the title, at the left.
 */
export const DayilyProfitCard = ({ title, control, children }: Props) => (
  <View>
    <View style={styles.header}>
      <Text style={styles.title} accessibilityRole="header">
        {title}
      </Text>
      {control}
    </View>
    {children}
  </View>
)

/**
 * The header has no fixed height, so a control taller than the title's 22 makes it grow, and the
 * title stays vertically centred beside it.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 8 },
  title: { fontSize: appTheme.guide.fontSize.L, lineHeight: 22, fontWeight: '500' },
})
