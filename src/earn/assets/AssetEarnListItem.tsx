/*
 * Shows one grouped holding as a line of sums and, once unfolded, a line for each of its orders.
 * Both kinds of line build their figures with the same `columns` helper, so amount, interest and
 * lock days are rounded alike and stand below each other. Whether the orders show is the row's own
 * state, while a press on an order is handed up through `orderPress`.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { FittedText } from '@/components/text/FittedText'
import { PressableOpacity, Text } from '@/components/uiKit'
import { useColorTheme } from '@/components/useColorTheme'
import { Core } from '@/core/Core'
import type { EarnOrder } from '@/core/net/api/earnAnswers'
import { figure } from '@/core/numbers/figure'
import type { Figure } from '@/core/numbers/math'
import { appTheme } from '@/core/theme/appTheme'
import { CoinLogoCurrency } from '../CoinLogoCurrency'
import { orderAprText } from '../orderAprText'
import type { Holding } from './groupOrders'
import { holdingStyles } from './holdingStyles'
import { lockDaysText } from './lockDaysText'

type Props = { item: Holding; isFixed: boolean; orderPress: (order: EarnOrder) => void }

/** A product's sums. A press unfolds its orders. */
export const AssetEarnListItem = observer(({ item, isFixed, orderPress }: Props) => {
  // Each row keeps its own flag, so several holdings can be unfolded at once. A row that the list
  // unmounts starts folded again.
  const [isExpanded, setIsExpanded] = useState(false)
  const { riseFallTheme } = useColorTheme()
  // A coin that isn't in the list gets 3 decimals, and its interest 3 + 2 = 5. A scale of 0 is
  // kept, since `??` replaces only null and undefined.
  const currencyScale = Core.Launcher.app.currency.obj[item.currency]?.scale ?? 3

  // A rate of 0 must be tested first: it is neither a rise nor a fall and stays black.
  const aprColor = (apr: number) => (apr ? riseFallTheme[apr > 0 ? 'rise' : 'fall'] : colors.black)
  const rounded = (value: Figure, digits: number) => figure(value, { digits, round: 'ROUND', commas: false })
  // The line of sums passes no lock days, yet still renders the empty cell when `isFixed` is set.
  // Without that cell its amount and interest would shift against the orders below and the column
  // titles above.
  const columns = (amount: Figure, interest: Figure, lockDays = '') => (
    <>
      <View style={holdingStyles.number}>
        <FittedText style={styles.amount}>{rounded(amount, currencyScale)}</FittedText>
      </View>
      <View style={holdingStyles.interest}>
        <FittedText style={styles.amount}>{rounded(interest, currencyScale + 2)}</FittedText>
      </View>
      {isFixed && (
        <View style={holdingStyles.lock}>
          <Text style={styles.figure}>{lockDays}</Text>
        </View>
      )}
    </>
  )

  // The chevron points right by itself, so a turn of 90 degrees makes it point down while folded,
  // and -90 makes it point up. It is positioned absolutely and so takes no width from the columns.
  return (
    <View>
      <PressableOpacity
        aria-expanded={isExpanded}
        style={[holdingStyles.line, styles.sums]}
        onPress={() => setIsExpanded(!isExpanded)}
      >
        <View style={holdingStyles.name}>
          <CoinLogoCurrency currency={item.currency} size={18} currencyTextStyle={styles.code} />
          <Text style={styles.count}>{item.list.length}</Text>
        </View>
        {columns(item.TOTAL_AMOUNT, item.TOTAL_INTEREST)}
        <View style={[styles.chevron, { transform: [{ rotate: isExpanded ? '-90deg' : '90deg' }] }]}>
          <Icon name="fa-solid fa-chevron-right" size={11} color={colors.grey5} />
        </View>
      </PressableOpacity>
      {isExpanded &&
        item.list.map((order) => (
          <PressableOpacity
            key={order.id}
            style={[holdingStyles.line, styles.order]}
            onPress={() => orderPress(order)}
          >
            <View style={holdingStyles.name}>
              <Text style={[styles.figure, styles.apr, { color: aprColor(order.apr) }]}>
                {orderAprText(order.apr)}
              </Text>
            </View>
            {columns(order.purchasedAmount, order.historyInterest, lockDaysText(order))}
          </PressableOpacity>
        ))}
    </View>
  )
})

/**
 * The component above can use `colors` and `styles` although they are declared after it, because
 * its body runs only at render, when the module has been evaluated.
 */
const { colors, guide } = appTheme
/**
 * Some sizes depend on each other. The 24 of `apr` is the logo's 18 plus the 6 of padding before
 * the code, which sets an order's rate under the coin's code. In `count`, the minimum width and
 * line height of 16 with a radius of 8 make a circle for a single digit.
 */
const styles = StyleSheet.create({
  sums: { minHeight: 52 },
  order: { minHeight: 40, marginBottom: 4, borderRadius: 5, backgroundColor: colors.grey1 },
  code: { fontSize: guide.fontSize.M },
  count: {
    minWidth: 16,
    overflow: 'hidden',
    paddingHorizontal: 3,
    borderRadius: 8,
    textAlign: 'center',
    fontSize: guide.fontSize.XS10,
    lineHeight: 16,
    backgroundColor: colors.grey4,
  },
  figure: { fontSize: guide.fontSize.S, fontVariant: ['tabular-nums'] },
  amount: { textAlign: 'right', fontSize: guide.fontSize.S, fontVariant: ['tabular-nums'] },
  apr: { paddingLeft: 24 },
  chevron: { position: 'absolute', right: 0 },
})
