/*
 * Shows two figures side by side: today's result with its ratio, and the cumulative amount without
 * one. The outer component reads the store and passes plain values down. The item below turns them
 * into text and colour, or draws skeletons in their place while the store is loading.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { DailyProfit } from '@/account/DailyProfit'
import { LinearGradientComponentSkeleton } from '@/components/balance/LinearGradientComponentSkeleton'
import { Text } from '@/components/text/Text'
import type { Figure } from '@/core/numbers/math'
import { appTheme } from '@/core/theme/appTheme'
import { assetStyles } from '../assetStyles'
import { signColor } from '../signColor'
import { amountText, ratioText } from './profitTexts'

type ItemProps = { title: string; isLoading: boolean; amount: Figure; ratio?: Figure; showRatio?: boolean }

/**
 * `showRatio` is separate from `ratio` because the ratio may be undefined while its line must
 * still appear, as a skeleton during loading and as "--" afterwards. A zero amount also reads
 * "--", since `amountText` treats zero and missing alike.
 */
const TodayProfitAndLossItem = observer(({ title, isLoading, amount, ratio, showRatio }: ItemProps) => (
  <View role="group" aria-label={title} style={styles.item}>
    <Text style={assetStyles.caption}>{title}</Text>
    {isLoading ? (
      <>
        <LinearGradientComponentSkeleton width={90} height={22} />
        {showRatio && <LinearGradientComponentSkeleton width={50} height={16} />}
      </>
    ) : (
      <>
        <Text style={[assetStyles.largeFigure, { color: signColor(amount) }]}>{amountText(amount)}</Text>
        {showRatio && (
          <Text style={[assetStyles.caption, { color: signColor(ratio) }]}>{ratioText(ratio)}</Text>
        )}
      </>
    )}
  </View>
))

/** Today's result and the cumulative one. */
export const TodayProfitAndLoss = observer(({ store }: { store: DailyProfit }) => {
  const { t } = useTranslation()
  // `todayPnl` can still be missing once loading has ended. The optional chaining below then
  // passes undefined, so both items show "--" instead of throwing.
  const { isLoading, todayPnl } = store
  return (
    <View style={[assetStyles.outlined, styles.row]}>
      <TodayProfitAndLossItem
        title={t('assets.profitData.todayProfitAndLoss')}
        isLoading={isLoading}
        amount={todayPnl?.value}
        ratio={todayPnl?.ratio}
        showRatio
      />
      <View style={styles.line} />
      <TodayProfitAndLossItem
        title={t('assets.profitData.cumulativeProfitAndLoss')}
        isLoading={isLoading}
        amount={todayPnl?.cumulative}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: 11 },
  item: { flex: 1, gap: 4, paddingHorizontal: 11 },
  line: { width: 1, marginRight: 5, backgroundColor: appTheme.colors.greyOutline },
})
