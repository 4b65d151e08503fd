/*
 * Draws the column titles above the public rounds, with the same columns and side padding as the
 * bet rows, so that both line up.
 */
import { StyleSheet, View } from 'react-native'
import { Divider } from '@/components/pictures/Divider'
import { ColumnTitles } from '../rounds/ColumnTitles'
import { roundColumns, roundInset } from './roundColumns'

export const OptionsRoundHeader = () => (
  <>
    <View style={styles.titles}>
      <ColumnTitles columns={roundColumns} />
    </View>
    <Divider />
  </>
)

const styles = StyleSheet.create({ titles: { paddingHorizontal: roundInset } })
