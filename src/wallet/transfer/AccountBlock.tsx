/*
 * Shows the source and the target of a transfer as two rows, with a button beside them that swaps
 * the two. It keeps no state: the caller passes both kinds and reacts to the callbacks. Both rows
 * share one press handler, which isn't told the side. The spot account is fixed, so its row is
 * disabled and has no caret, and only the other account can be changed.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { PressableOpacity, Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { TRANSFER_ACCOUNT_TYPE } from '@/core/trading/TRANSFER_ACCOUNT_TYPE'
import { walletStyles } from '../walletStyles'
import type { AccountKind } from './accounts'

const { SPOT, COMMISSION } = TRANSFER_ACCOUNT_TYPE

type Props = { from: AccountKind; to: AccountKind; onAccountPress: () => void; onSwitch: () => void }

function Side({ label, kind, onPress }: { label: string; kind: AccountKind; onPress: () => void }) {
  const { t } = useTranslation()
  // The kind is part of the translation key, so a new AccountKind also needs its own text under
  // assets.transfer.
  const name = t(`assets.transfer.type${kind}`)
  return (
    <PressableOpacity
      accessibilityLabel={`${label}, ${name}`}
      style={[walletStyles.row, styles.side]}
      disabled={kind === SPOT}
      onPress={onPress}
    >
      <Text style={[walletStyles.label, styles.label]}>{label}</Text>
      <Text style={styles.name}>{name}</Text>
      {kind !== SPOT && <Icon name="fa-solid fa-caret-down" size={12} color={colors.grey5} />}
    </PressableOpacity>
  )
}

/** The two sides of a transfer. Nothing can be moved into the commission account, so it offers no swap. */
export function AccountBlock({ from, to, onAccountPress, onSwitch }: Props) {
  const { t } = useTranslation()
  return (
    <View style={styles.block}>
      <View style={walletStyles.fill}>
        <Side label={t('assets.transfer.from')} kind={from} onPress={onAccountPress} />
        <View style={styles.line} />
        <Side label={t('assets.transfer.to')} kind={to} onPress={onAccountPress} />
      </View>
      {from !== COMMISSION && (
        <PressableOpacity accessibilityLabel={t('kit.swapAccounts')} style={styles.swap} onPress={onSwitch}>
          <Icon name="fa-regular fa-arrow-up-arrow-down" size={18} color={colors.primary} />
        </PressableOpacity>
      )}
    </View>
  )
}

/**
 * Declared below the components, which is fine because they read it only when rendered, after the
 * module has run. The styles use it at once, so it must stay above them.
 */
const { colors } = appTheme
/**
 * Two sides of 54 and the line of 1 stack to 109. The fixed label width lines up both account
 * names, and a radius of 22 makes the 44 by 44 swap button a circle.
 */
const styles = StyleSheet.create({
  block: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    borderRadius: 8,
    backgroundColor: colors.grey2,
  },
  side: { height: 54 },
  label: { width: 48 },
  name: { fontWeight: '500' },
  line: { height: 1, backgroundColor: colors.greyOutline },
  swap: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: colors.grey4,
  },
})
