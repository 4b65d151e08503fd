/*
 * Connects one `ProductList` to its view: group tabs, column heads and rows read from it and send
 * changes back through its methods. While `isOffering` is true, the suggested favourites replace
 * heads and rows, and only the group tabs stay.
 */
import { observer } from 'mobx-react-lite'
import type { ComponentProps, ComponentType } from 'react'
import { Divider } from '@/components/uiKit'
import { FavorDef } from '../favorites/FavorDef'
import { GroupTabs } from './filters/GroupTabs'
import { List } from './List'
import type { ProductList } from './ProductList'
import type { SortProps } from './sorting/ColumnHead'

/**
 * `Item` and `handleItemPress` should keep their identity between renders, or `List` makes a new
 * drawing function and every row is drawn again. The callbacks taken from `list` are arrow fields
 * and do keep it.
 */
type Props = Pick<ComponentProps<typeof List>, 'Item' | 'handleItemPress'> & {
  list: ProductList
  /** Draws the column heads. */
  Head: ComponentType<SortProps & { isFavor: boolean; onFavor: () => void }>
}

/** The groups, column heads and rows of the selected tab, or the suggested favourites. */
export const Products = observer(({ list, Head, Item, handleItemPress }: Props) => {
  // Read inside this observer because `List` is not one: it learns of another tab only through its
  // props.
  const { tabindex, sortBy, ascDesc } = list.page
  return (
    <>
      <GroupTabs list={list} />
      {!list.isOffering && (
        <>
          <Head
            isFavor={list.isFavor}
            sortBy={sortBy}
            ascDesc={ascDesc}
            onFavor={list.toggleFavor}
            onChangeSort={list.changeSort}
          />
          <Divider />
        </>
      )}
      {list.isOffering ? (
        <FavorDef />
      ) : (
        <List
          data={list.rows}
          tabIndex={tabindex}
          Item={Item}
          onItemFavor={list.toggleRow}
          handleItemPress={handleItemPress}
        />
      )}
    </>
  )
})
