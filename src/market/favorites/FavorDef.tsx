/*
 * Shows suggested products as a grid of checkboxes with a button that adds the chosen ones. Two
 * lists run in parallel: `rows` gives the cells their content and `picks` their check marks,
 * matched by index. A press switches the pick in `Favor`, and the observer then draws the new
 * selection.
 */
import { untracked } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { FlatButton } from '@/components/uiKit'
import { Lang } from '@/core/language/Lang'
import { Favor } from '../Favor'
import type { MarketRow } from '../rows/MarketRow'
import { PickCell } from './PickCell'

/** Suggests the usual favourites to a user who has none. */
export const FavorDef = observer(() => {
  const { t } = useTranslation()
  const { all: picks } = Favor.selectedDefData
  const { language } = Lang
  // Names don't change with the prices.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the rows' names are in the language.
  const rows = useMemo(() => untracked(() => Favor.latestDefData.all), [language, picks.length])
  const selected = Favor.getSelected(picks)
  // This is what a submit stores, and its length enables the button, so an empty choice can't be
  // sent.
  const chosen = Favor.getDefFavorSelected(selected)

  const handleSubmit = () => {
    Favor.addDefFavorSelected(chosen)
    Favor.resetSeletedDefData()
  }
  // The index must mean the same product in `rows` and `picks`; sorting or filtering just one
  // would tick the wrong cell. A row without a pick counts as not selected.
  const cell = (row: MarketRow, index: number) => (
    <PickCell
      key={row.extra.chartKey}
      row={row}
      isSelected={!!picks[index]?.isSelected}
      onPress={() => Favor.toggleDefDataSelected(index)}
    />
  )
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      <View style={styles.grid}>{rows.map(cell)}</View>
      <FlatButton rise title={t('common.addFavors')} disabled={!chosen.length} onPress={handleSubmit} />
    </ScrollView>
  )
})

/**
 * Only the gap between lines is set here. The sideways gap is what the cells' widths leave over.
 */
const styles = StyleSheet.create({
  content: { gap: 24, padding: 20 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
})
