/*
 * Draws one row of the market tab: a star button beside the product, which handles its own press.
 */
import { observer } from 'mobx-react-lite'
import { useCallback } from 'react'
import { StyleSheet, View } from 'react-native'
import { FavorButton } from '../list/cells/FavorButton'
import type { ItemProps } from '../list/List'
import { ProductRow } from '../list/ProductRow'

/** A product with its star. */
export const ListItem = observer(({ data, onItemFavor, onPress }: ItemProps) => {
  const handleFavor = useCallback(() => {
    // The kept code goes out, not the one on show: a future displayed as CL2703 may be starred as
    // CL2702, and the star is found under that code.
    const { favorKey, favorCode } = data.product.extra
    onItemFavor(favorKey, favorCode)
  }, [data, onItemFavor])
  return (
    <View style={styles.row}>
      <FavorButton isOn={data.product.extra.isFavor} onPress={handleFavor} style={styles.star} />
      <ProductRow data={data} onPress={onPress} />
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: 20 },
  star: { justifyContent: 'center', height: '100%', paddingLeft: 20, paddingRight: 10 },
})
