/*
 * Draws the head of a bet table, with each column's title key translated into its cell.
 */
import { useTranslation } from 'react-i18next'
import { BetRow, type Column } from './BetRow'

export function ColumnTitles({ columns }: { columns: Column[] }) {
  const { t } = useTranslation()
  return <BetRow isHead columns={columns} cells={columns.map(({ title }) => ({ text: t(title) }))} />
}
