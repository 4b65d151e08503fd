import { useState } from 'react'
import { AscDesc, isVaildAscDesc } from '@/core/lists/AscDesc'

/** A list's sort, as its column titles take it. */
export type Sort = {
  sortBy?: number
  ascDesc: number
  /** A press on a title, with the current direction. */
  sortItemPress: (sortId: number, ascDesc: number) => void
  /** A press on an arrow, with its direction. */
  sortButtonPress: (sortId: number, direction: number) => void
}

const nextDirection: Record<number, number> = { [AscDesc.DEFAULT]: AscDesc.ASC, [AscDesc.ASC]: AscDesc.DESC }

/** One direction for all columns; presses on a title go round: ascending, descending, unsorted. */
export function useAscDescSort(items: readonly { sortId: number }[]): Sort {
  const [sort, setSort] = useState<Pick<Sort, 'sortBy' | 'ascDesc'>>({ ascDesc: AscDesc.DEFAULT })

  const sortButtonPress = (sortBy: number, direction: number) => {
    if (!items.some(({ sortId }) => sortId === sortBy)) return
    setSort({ sortBy, ascDesc: isVaildAscDesc(direction) ? direction : AscDesc.DEFAULT })
  }
  return {
    ...sort,
    sortButtonPress,
    sortItemPress: (sortId, ascDesc) => sortButtonPress(sortId, nextDirection[ascDesc] ?? AscDesc.DEFAULT),
  }
}
