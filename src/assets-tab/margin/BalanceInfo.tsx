import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { Svgs } from '@/assets/Svgs'
import { TotalBalance } from '@/components/balance/TotalBalance'
import { Svg } from '@/components/pictures/Svg'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { Text } from '@/components/text/Text'
import type { RiseFall } from '@/core/numbers/format'
import { appTheme } from '@/core/theme/appTheme'
import { assetStyles } from '../assetStyles'
import { signColor } from '../signColor'
import { BalanceInfoCard } from './BalanceInfoCard'
import { RiskCard } from './RiskCard'
import { useBalanceInfo } from './useBalanceInfo'

const colorOf = ({ isRise, isFall }: RiseFall) => signColor(Number(isRise) - Number(isFall))

/** The characters that a card of a narrow phone has room for. Beyond them the figure would break over two lines. */
const longest = 15

/** The margin account in figures. */
export const BalanceInfo = observer(({ onBonusHint }: { onBonusHint: () => void }) => {
  const { t } = useTranslation()
  const info = useBalanceInfo()
  const { riseFallUnrealizedProfitAndLoss: profit, riseFallUnrealizedProfitAndLossRatio: rate } = info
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
          <Text style={[assetStyles.largeFigure, info.walletBalance.length > longest && styles.longFigure]}>
            {info.walletBalance}
          </Text>
        </BalanceInfoCard>
        <BalanceInfoCard title={t('assets.balance.unrealizedProfitAndLoss')} childrenStyle={styles.profit}>
          <Text style={[assetStyles.largeFigure, { color: colorOf(profit) }]}>{profit.text}</Text>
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
        <PressableOpacity hitSlop={{ top: 12, bottom: 12 }} onPress={onBonusHint}>
          <Text style={[styles.strong, styles.link]}>{t('assets.balance.bonusBtn')}</Text>
        </PressableOpacity>
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  block: { gap: 10, paddingBottom: 16 },
  row: { flexDirection: 'row', gap: 10 },

  // With a card's padding and border, so that the columns of both rows line up.
  total: { flex: 1, paddingRight: 24 },
  totalFigure: { marginRight: -24 },
  longFigure: { fontSize: appTheme.guide.fontSize.M },
  profit: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  rate: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  bonus: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 4, marginTop: 4 },
  bonusAmount: { flexGrow: 1 },
  strong: { ...assetStyles.caption, color: appTheme.colors.black },
  link: { textDecorationLine: 'underline' },
})
