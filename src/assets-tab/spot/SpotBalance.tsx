/*
 * Turns the wallet into the data of a balance view: a title, a total and four chart shares. The
 * wallet is read from the shared launcher inside an observer, so changes to the observable values
 * read here draw it again. The shares come ready as text from coinShares, and the view gets them
 * with their labels and colours.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { isAwaited } from '@/account/session/isAwaited'
import { BalanceView } from '@/components/balance/BalanceView'
import { Core } from '@/core/Core'
import { appTheme } from '@/core/theme/appTheme'
import { coinDigits } from '@/core/trading/coinDigits'
import { assetStyles } from '../assetStyles'
import { coinShares } from './coinShares'

const { colors } = appTheme

/**
 * The wallet's total and its breakdown. If the device has an old valuation coin saved, the total is in that
 * coin and names it.
 */
export const SpotBalance = observer(() => {
  const { t } = useTranslation()
  const { wallet } = Core.Launcher.user
  // Without a wallet the coin is USDT, so the title stays plain and the precision still has a coin
  // to go by.
  const coin = wallet?.crypto ?? 'USDT'
  const shares = coinShares(wallet)
  // USDT is left unnamed; with BTC as the valuation coin the title becomes "Total Balance (BTC)".
  const title = t('assets.balance.total')
  return (
    <BalanceView
      style={assetStyles.balance}
      data={{
        title: coin === 'USDT' ? title : `${title} (${coin})`,
        isLoading: isAwaited(!!wallet?.isTotalKnown),
        coin,
        equity: wallet?.totalCoin,
        equityPrecision: coinDigits(coin),
        showChartValue: false,
        chartData: [
          { layer: 0, text: 'USDT', color: colors.yellow, percentage: shares.USDT },
          { layer: 0, text: 'ETH', color: colors.cyan, percentage: shares.ETH },
          { layer: 0, text: 'BTC', color: colors.rise0, percentage: shares.BTC },
          { layer: 0, text: t('assets.balance.others'), color: colors.rise1, percentage: shares.others },
        ],
      }}
    />
  )
})
