import type { ReactNode } from 'react'
import { ScrollView, StyleSheet } from 'react-native'
import { popupWindow } from '../popupWindow'

/** The content between a sheet's header and footer. It scrolls when it doesn't fit. */
export const SheetBody = ({ gap = popupWindow.gap, children }: { gap?: number; children: ReactNode }) => (
  <ScrollView
    bounces={false}
    keyboardShouldPersistTaps="handled"
    showsVerticalScrollIndicator={false}
    contentContainerStyle={[styles.content, { gap }]}
  >
    {children}
  </ScrollView>
)

const styles = StyleSheet.create({ content: { paddingHorizontal: popupWindow.gutter, paddingVertical: 12 } })
