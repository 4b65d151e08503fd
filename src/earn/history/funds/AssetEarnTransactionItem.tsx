/*
 * Draws one row of the fund history in three columns: the time, what the movement was, and the
 * signed amount over its currency. The isTransaction flag picks the texts of the middle column
 * and, through fundAmount, the way the amount is written. The observer wrapper renders the row
 * again when a MobX observable read while rendering changes.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { FittedText } from '@/components/text/FittedText'
import { Text } from '@/components/uiKit'
import { useColorTheme } from '@/components/useColorTheme'
import { Core } from '@/core/Core'
import type { EarnFund } from '@/core/net/api/earnAnswers'
import { appTheme } from '@/core/theme/appTheme'
import { earnStyles } from '../../earnStyles'
import { DateAndTime } from '../DateAndTime'
import { historyStyles } from '../historyStyles'
import { fundAmount } from './fundAmount'

/**
 * With isTransaction the middle column shows the record's own explain and bizId, without it two
 * fixed account labels.
 */
type Props = { fund: EarnFund; isTransaction: boolean }

/** A transfer names the two accounts in the same order whichever way it went. */
export const AssetEarnTransactionItem = observer(({ fund, isTransaction }: Props) => {
  const { t } = useTranslation()
  const { riseFallTheme } = useColorTheme()
  // A currency missing from the table gives undefined, and fundAmount then falls back to 2 digits.
  // The scale matters for transfers alone: a transaction's amount is written without it.
  const currencyScale = Core.Launcher.app.currency.obj[fund.currency]?.scale
  // A fund without money has no trend, and its text then keeps the colour of its style.
  const { text, trend } = fundAmount(fund, isTransaction, currencyScale)
  return (
    <View style={historyStyles.row}>
      <View style={historyStyles.narrow}>
        <DateAndTime time={fund.createTime} />
      </View>
      <View style={historyStyles.wide}>
        <View style={styles.line}>
          <Icon name="fa-solid fa-circle-check" size={iconSize} color={appTheme.colors.cyan} />
          <Text style={styles.explain}>
            {isTransaction ? fund.explain : t('assets.earn.history.transaction.spotAccount')}
          </Text>
        </View>
        <Text style={[earnStyles.caption, styles.indented]} noCommasForNumber>
          {isTransaction ? fund.bizId : t('assets.earn.history.transaction.earnAccount')}
        </Text>
      </View>
      <View style={[historyStyles.wide, historyStyles.right]}>
        <FittedText style={[earnStyles.figure, styles.amount, trend && { color: riseFallTheme[trend] }]}>
          {text}
        </FittedText>
        <Text style={earnStyles.caption}>{fund.currency}</Text>
      </View>
    </View>
  )
})

/**
 * Size and gap add up to the indent of the second line, 12 + 5 = 17, so its text starts right
 * under the first line's. Change them here and the indent follows.
 */
const iconSize = 12
const gap = 5
const styles = StyleSheet.create({
  amount: { textAlign: 'right' },
  line: { flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', gap },
  explain: { flex: 1 },
  indented: { paddingLeft: iconSize + gap },
})
