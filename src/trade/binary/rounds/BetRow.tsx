/*
 * Draws one line of a table from two lists matched by position: a column gives the width and
 * alignment, and the cell at the same index gives the content. The titles go through the same
 * component with other roles and styles, so they stand in line with the values.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { popupWindow } from '../../shared/popupWindow'

export type Column = {
  /** Translation key of the title. */
  title: string
  /** Its share of the width. */
  flex: number
  align: 'flex-start' | 'center' | 'flex-end'
}
/**
 * With both given, the text comes before the icon. An empty text is not drawn.
 */
export type Cell = { text?: string; icon?: ReactNode }

/** A line of a table of bets: a cell for each column, or the columns' titles. */
export const BetRow = ({
  columns,
  cells,
  isHead,
}: {
  /**
   * The titles serve as React keys, so they must differ within a table.
   */
  columns: Column[]
  /**
   * A missing cell leaves its column empty but keeps the width.
   */
  cells: Cell[]
  isHead?: boolean
}) => (
  <View role="row" style={[styles.row, isHead && styles.head]}>
    {columns.map(({ title, flex, align }, at) => (
      <View
        key={title}
        role={isHead ? 'columnheader' : 'cell'}
        style={[styles.cell, { flex, justifyContent: align }]}
      >
        {!!cells[at]?.text && (
          <Text numberOfLines={1} style={[styles.text, isHead && styles.title]}>
            {cells[at].text}
          </Text>
        )}
        {cells[at]?.icon}
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 3, height: 26, paddingHorizontal: popupWindow.gutter },
  head: { height: 36 },
  cell: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { flexShrink: 1, fontSize: 12, fontVariant: ['tabular-nums'] },
  title: { color: appTheme.colors.grey5 },
})
