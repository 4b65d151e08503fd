/*
 * Decides between a skeleton, a notice and the statistics of one coin. useCoinGlass supplies the
 * coin, the list of covered coins and the chosen interval; the totals and both charts are then
 * handed the coin, and the ratio chart the interval as well. The interval is picked in a bottom
 * sheet that the button in the last heading opens.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { ListSkeleton } from '@/components/lists/ListSkeleton'
import { Options } from '@/components/lists/Options'
import { WhenKnown } from '@/components/lists/WhenKnown'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { BottomSheet } from '@/components/sheets/BottomSheet'
import { SheetWrapper } from '@/components/sheets/SheetWrapper'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { DropButton } from '../DropButton'
import { LiquidationChart } from './LiquidationChart'
import { LongShortRatioChart } from './LongShortRatioChart'
import { Totals } from './Totals'
import { useCoinGlass } from './useCoinGlass'

/**
 * Children, such as the interval button, end up at the right edge opposite the title. The minimum
 * height keeps a heading without a button from being lower than 26.
 */
const Heading = ({ title, children }: { title: string; children?: ReactNode }) => (
  <View style={styles.heading}>
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
)

/** The liquidation statistics of the coin behind the page's product. */
export const CoinGlass = observer(({ perpetual = false }: { perpetual?: boolean }) => {
  const { t } = useTranslation()
  const { coin, interval, choices, ...tab } = useCoinGlass(perpetual)
  // Without a coin or a loader for the list there is nothing to judge coverage by, so this test
  // has to come before the one for isCovered.
  if (coin === undefined || !tab.coins) return <ListSkeleton />
  // A coin also counts as not covered while the list is missing. WhenKnown therefore gets the
  // list's loader, so that the notice appears only once the list has loaded.
  if (!tab.isCovered) {
    return (
      <WhenKnown loader={tab.coins}>
        <EmptyBox height={126} customText={t('coinGlass.emptyInfo')} style={styles.empty} />
      </WhenKnown>
    )
  }
  // The interval comes from the hook outside the keyed view, so the remount doesn't reset it. The
  // sheet grows with its options: four of them make 55 + 50 × 4 = 255.
  return (
    // Remount for another coin, so that the previous coin's figures never show under it.
    <View key={coin}>
      <Heading title={t('coinGlass.totalLiquidation')} />
      <Totals coin={coin} />
      <Heading title={t('coinGlass.exchange.title')} />
      <LiquidationChart contract={coin} />
      <Heading title={t('coinGlass.ratio.title')}>
        <DropButton title={t(`coinGlass.${interval}hr`)} onPress={tab.handleOpenSheet} />
      </Heading>
      <LongShortRatioChart contract={coin} interval={interval} />
      <SheetWrapper id="coinglass.intervalSheet">
        <BottomSheet
          title={t('coinGlass.sheetTitle')}
          isVisible={tab.isSheetOpen}
          style={{ height: 55 + 50 * choices.list.length }}
          close={tab.handleCloseSheet}
        >
          <Options data={choices} />
        </BottomSheet>
      </SheetWrapper>
    </View>
  )
})

/**
 * The notice takes the height of its content and padding instead of stretching over the free
 * space.
 */
const styles = StyleSheet.create({
  empty: { flex: 0, flexBasis: 'auto', paddingVertical: 48 },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 26,
    marginTop: 22,
    paddingHorizontal: 20,
  },
  title: { fontSize: appTheme.guide.fontSize.M, fontWeight: '500' },
})
