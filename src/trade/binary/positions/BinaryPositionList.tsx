import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { FlatList } from '@/components/lists/FlatList'
import { ListSkeleton } from '@/components/lists/ListSkeleton'
import { LoadFailed } from '@/components/lists/LoadFailed'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { appTheme } from '@/core/theme/appTheme'
import type { BetRound } from '@/models/margin/binary/BetRounds'
import { BinaryPositionColumns } from './BinaryPositionColumns'
import { BinaryPositionHeader } from './BinaryPositionHeader'
import { BinaryRoundCard } from './BinaryRoundCard'
import { usePositionList } from './usePositionList'

const Line = () => <View style={styles.line} />
const keyOf = ({ id }: BetRound) => String(id)
const renderItem = ({ item }: { item: BetRound }) => <BinaryRoundCard data={item} />

/** The Flarion body of the positions sheet: the user's rounds, the latest first. */
export const BinaryPositionList = observer(() => {
  const { rounds, isLoaded, hasFailed, handleRetry } = usePositionList()
  const waiting = hasFailed ? <LoadFailed onRetry={handleRetry} /> : <ListSkeleton />
  const withoutRounds = isLoaded ? <EmptyBox context="noRecord" /> : waiting
  return (
    <View style={styles.panel}>
      <BinaryPositionHeader />
      <Line />
      <BinaryPositionColumns />
      <Line />
      {rounds.length ? (
        <FlatList
          data={rounds}
          keyExtractor={keyOf}
          renderItem={renderItem}
          ItemSeparatorComponent={Line}
          showsVerticalScrollIndicator={false}
        />
      ) : (
        withoutRounds
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  panel: { flex: 1, overflow: 'hidden' },
  line: { height: 1, backgroundColor: appTheme.colors.grey4 },
})
