/*
 * Lets the user choose the period and lists four sums for it. A preset goes straight to the store,
 * while the custom entry is handed to the parent, which opens a dialog. The selected tab and the
 * sums are both read back from the store, so they change when it does and not at the moment of the
 * tap.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { DailyProfit } from '@/account/DailyProfit'
import { LinearGradientComponentSkeleton } from '@/components/balance/LinearGradientComponentSkeleton'
import { Tab } from '@/components/bars/Tab'
import { Text } from '@/components/text/Text'
import { tellFailure } from '@/core/net/tellFailure'
import { figure } from '@/core/numbers/figure'
import { appTheme } from '@/core/theme/appTheme'
import { DAYILY_TIME_TYPES, dayilyTimeTypes } from '@/core/time/dateRanges'
import { assetStyles } from '../assetStyles'
import { DayilyProfitCard } from './DayilyProfitCard'

/**
 * Maps a range to the last part of its translation key. A range added to `dayilyTimeTypes` needs
 * an entry here, or its tab has no valid key.
 */
const rangeKeys = { '1M': 'oneMonth', '3M': 'threeMonths', '1Y': 'oneYear', Customize: 'customize' }

type InfoProps = {
  title: string
  /** Missing until the first period has loaded. */
  value?: number
  /**
   * Takes precedence over `value`: a placeholder covers the former figure during a load.
   */
  isLoading: boolean
}

/**
 * The group's label ties the title to its figure, for screen readers and for tests that look up a
 * row by name. An undefined value is passed to `figure`, which shows dashes for it.
 */
const InfoItem = ({ title, value, isLoading }: InfoProps) => (
  <View role="group" aria-label={title} style={styles.item}>
    <Text style={assetStyles.caption}>{title}</Text>
    {isLoading ? (
      <LinearGradientComponentSkeleton width={70} height={16} />
    ) : (
      <Text style={assetStyles.figure}>{figure(value, { digits: 2, commas: false })}</Text>
    )}
  </View>
)

/** Chooses the period of the whole block, and sums it up. */
export const DayilyProfitAndLossOverview = observer(
  ({ store, onCustomize }: { store: DailyProfit; onCustomize: () => void }) => {
    const { t } = useTranslation()
    const { isLoading, dayilyTimeTypeIndex, overviewData } = store
    // The keys serve twice, as the end of the translation key and as the React key. Their order
    // here is the order of the rows.
    const sums = {
      cumulativeProfit: overviewData.netIncome,
      tradeVolume: overviewData.tradeVolume,
      deferFee: overviewData.deferFee,
      feeTotal: overviewData.feeTotal,
    }
    // Choosing the custom entry leaves the store alone, so cancelling the dialog needs no undoing.
    // With `disabledSetIndexOnPress` the highlight waits for the store's index, and a preset that
    // fails to load leaves the former tab selected.
    const handleRange = (index: number) => {
      if (dayilyTimeTypes[index] === DAYILY_TIME_TYPES.Customize) onCustomize()
      else store.updateDayilyTimeIndex(index).catch(tellFailure)
    }
    // The sums are withheld until there is a result, so a period that has not loaded is not
    // mistaken for one with zero trades. The tabs are disabled during a load, which keeps a second
    // choice from overlapping the first.
    return (
      <DayilyProfitCard title={t('assets.profitData.overview.title')}>
        <Tab
          value={dayilyTimeTypeIndex}
          onChange={handleRange}
          disabled={isLoading}
          disabledSetIndexOnPress
          height={30}
          gap={6}
          activeType="BG"
          activeBg={colors.grey3}
          activeColor={colors.black}
          outerStyle={styles.ranges}
          textStyleWrap={styles.range}
          textStyleWrapBg={styles.rangeGround}
          indicatorWrapStyle={styles.hidden}
        >
          {dayilyTimeTypes.map((type) => (
            <Tab.Item key={type}>{t(`assets.profitData.overview.${rangeKeys[type]}`)}</Tab.Item>
          ))}
        </Tab>
        {Object.entries(sums).map(([key, value]) => (
          <InfoItem
            key={key}
            title={t(`assets.profitData.overview.${key}`)}
            value={store.result ? value : undefined}
            isLoading={isLoading}
          />
        ))}
      </DayilyProfitCard>
    )
  },
)

const { colors } = appTheme
/**
 * The active tab is marked by its background, so the indicator is hidden. Rows have a fixed height
 * of 30, more than the placeholder's 16 and the text's 20, so nothing moves when the figures
 * arrive.
 */
const styles = StyleSheet.create({
  ranges: { marginBottom: 8 },
  range: { height: 28, paddingTop: 0, paddingBottom: 0, paddingHorizontal: 14 },
  rangeGround: { borderRadius: 6 },
  hidden: { display: 'none' },
  item: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 30 },
})
