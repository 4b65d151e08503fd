import { useTranslation } from 'react-i18next'
import { AscDesc } from '@/core/lists/AscDesc'
import { SortItem } from './SortItem'
import type { SortState } from './SortView'

export type SortProps = SortState & {
  hasArrows?: boolean
  /** A press on a title reverses the direction; a press on an arrow uses that arrow's direction. */
  onChangeSort: (column: number, direction: number, isTitle: boolean) => void
}

/** The title of a market list's column, by its key in the dictionary. */
export function ColumnHead({
  column,
  text,
  onChangeSort,
  ...sort
}: SortProps & { column: number; text: string }) {
  const { t } = useTranslation()
  const turned = sort.ascDesc === AscDesc.ASC ? AscDesc.DESC : AscDesc.ASC
  return (
    <SortItem
      {...sort}
      sortId={column}
      title={t(`market.thead.${text}`)}
      onSortItemPress={() => onChangeSort(column, turned, true)}
      onSortButtonPress={(_, direction) => onChangeSort(column, direction, false)}
    />
  )
}
