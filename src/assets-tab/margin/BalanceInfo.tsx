/*
 * Lays out the margin account's figures: the total beside the risk card, the wallet balance beside
 * the unrealized profit, and a line about the bonus below. All figures come from useBalanceInfo,
 * and this component only arranges, sizes and colours them. A press on the bonus link is passed up
 * through onBonusHint, since the dialog belongs to the parent.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { Svgs } from '@/assets/Svgs'
import { TotalBalance } from '@/components/balance/TotalBalance'
import { Svg } from '@/components/pictures/Svg'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { touchHeight } from '@/components/press/touchTarget'
import { FittedText } from '@/components/text/FittedText'
import { Text } from '@/components/text/Text'
import { fittingSize } from '@/components/text/textWidth'
import type { RiseFall } from '@/core/numbers/format'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { assetStyles, gutter } from '../assetStyles'
import { signColor } from '../signColor'
import { BalanceInfoCard } from './BalanceInfoCard'
import { RiskCard } from './RiskCard'
import { useBalanceInfo } from './useBalanceInfo'

const { colors, guide } = appTheme
/**
 * A rise gives 1 - 0 = 1, a fall 0 - 1 = -1 and neither gives 0, so signColor receives a plain
 * sign.
 */
const colorOf = ({ isRise, isFall }: RiseFall) => signColor(Number(isRise) - Number(isFall))

/**
 * Used both between the cards and in the column width below, so the two stay in step. With a
 * screen of 390 and a gutter of 16, a column would be (390 - 32 - 10) / 2 - 24 = 150 wide.
 */
const gap = 10
/** Two cards stand side by side, each with its padding and border. */
const column = (Screen.screenWidth - 2 * gutter - gap) / 2 - 24

/** The margin account in figures. */
export const BalanceInfo = observer(({ onBonusHint }: { onBonusHint: () => void }) => {
  const { t } = useTranslation()
  // Called while the observer renders, so a change in any observable that the hook reads here
  // renders the figures again.
  const info = useBalanceInfo()
  // The profit and its ratio each carry their own text and direction, so each is coloured by its
  // own. The ratio also gets an arrow, and none when it neither rises nor falls.
  const { riseFallUnrealizedProfitAndLoss: profit, riseFallUnrealizedProfitAndLossRatio: rate } = info
  // The profit's font size is fitted to the inner width of one card. The ratio and its arrow move
  // to the next line when they no longer fit beside it.
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <TotalBalance
          title={t('assets.balance.total')}
          isLoading={info.isLoading}
          totalBalanceText={info.total}
          totalBalanceSubText={info.subTotal}
          containerStyle={styles.total}
          totalBalanceTextContainerStyle={styles.totalFigure}
        />
        <RiskCard ratio={info.marginRatio} />
      </View>
      <View style={styles.row}>
        <BalanceInfoCard title={t('assets.balance.walletbalance')}>
          <FittedText style={assetStyles.largeFigure}>{info.walletBalance}</FittedText>
        </BalanceInfoCard>
        <BalanceInfoCard title={t('assets.balance.unrealizedProfitAndLoss')} childrenStyle={styles.profit}>
          <Text
            style={[
              assetStyles.largeFigure,
              { color: colorOf(profit), fontSize: fittingSize(profit.text, guide.fontSize.L, column) },
            ]}
          >
            {profit.text}
          </Text>
          <View style={styles.rate}>
            <Text style={[assetStyles.caption, { color: colorOf(rate) }]}>{rate.text}</Text>
            {rate.isRise && <Icon name="fa-solid fa-arrow-up" size={12} color={colorOf(rate)} />}
            {rate.isFall && <Icon name="fa-solid fa-arrow-down" size={12} color={colorOf(rate)} />}
          </View>
        </BalanceInfoCard>
      </View>
      <View style={styles.bonus}>
        <Svg source={Svgs.assets.bonus_bonsai} width={16} />
        <Text style={[assetStyles.caption, styles.bonusAmount]}>
          {`${t('assets.balance.bonus')} | `}
          <Text style={styles.strong}>{info.contractLucky}</Text>
        </Text>
        <Text style={assetStyles.caption}>{t('assets.balance.bonusHint')}</Text>
        <PressableOpacity hitSlop={touchHeight(16)} onPress={onBonusHint}>
          <Text style={[styles.strong, styles.link]}>{t('assets.balance.bonusBtn')}</Text>
        </PressableOpacity>
      </View>
    </View>
  )
})

/**
 * The 24 in total, its negative counterpart in totalFigure and the 24 taken off in column belong
 * together. The negative margin lets the total's figure run into the padding. In strong, the
 * colour follows the spread so that black wins over the caption's own.
 */
const styles = StyleSheet.create({
  block: { gap, paddingBottom: 16 },
  row: { flexDirection: 'row', gap },

  // With a card's padding and border, so that the columns of both rows line up.
  total: { flex: 1, paddingRight: 24 },
  totalFigure: { marginRight: -24 },
  profit: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  rate: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  bonus: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 4, marginTop: 4 },
  bonusAmount: { flexGrow: 1 },
  strong: { ...assetStyles.caption, color: colors.black },
  link: { textDecorationLine: 'underline' },
})
