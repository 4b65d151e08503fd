/*
 * Shows a label with the balance, as plain text for a guest and as a button for a user who is
 * logged in. The login state is read from the store during the render, so the row changes over by
 * itself when it changes. What adding funds means is left to the caller's `onAddFunds`.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { Icon } from '@/assets/Icon'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { steady } from '@/components/steady'
import { Text } from '@/components/text/Text'
import { Store } from '@/core/Store'
import { appTheme } from '@/core/theme/appTheme'
import { DetailRow } from '../DetailRow'

const { colors } = appTheme

type Props = { label: string; value: string; onAddFunds: () => void }

/** The available balance; a press adds funds. A guest sees "--". */
export const AvailableRow = steady(
  observer(({ label, value, onAddFunds }: Props) => {
    // The hook stands before the guest's early return, so that the order of hooks stays the same
    // when the login state changes.
    const { t } = useTranslation()
    if (!Store.login) return <DetailRow isSmall label={label} value="--" color={colors.grey5} />
    return (
      <DetailRow isSmall label={label}>
        <PressableOpacity
          accessibilityLabel={`${value}, ${t('tradeSheet.fundsSheet.title')}`}
          hitSlop={{ top: 8, bottom: 8, left: 12, right: 12 }}
          style={styles.funds}
          onPress={() => onAddFunds()}
        >
          <Icon name="fa-regular fa-circle-plus" size={14} color={colors.primary} />
          <Text style={styles.value}>{value}</Text>
        </PressableOpacity>
      </DetailRow>
    )
  }),
)

const styles = StyleSheet.create({
  funds: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  value: { fontSize: 12, fontWeight: '500', fontVariant: ['tabular-nums'] },
})
