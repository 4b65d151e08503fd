import { observer } from 'mobx-react-lite'
import { View } from 'react-native'
import { ColumnHeads } from '../list/sorting/ColumnHeads'
import type { HomeList } from './HomeList'

/** The columns of the home tab's list. Only the favourites can be sorted, so only they have arrows. */
export const Thead = observer(({ list }: { list: HomeList }) =>
  list.getFavorHeadVisible() ? (
    <View style={{ flexDirection: 'row', paddingHorizontal: 20 }}>
      <ColumnHeads
        sortBy={list.getSortBy()}
        ascDesc={list.getAscDesc()}
        hasArrows={list.getIsFavarTab()}
        onChangeSort={list.handleChangeSort}
      />
    </View>
  ) : null,
)
