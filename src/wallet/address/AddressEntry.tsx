/*
 * Draws one saved address as a card: coin and chain with a delete button, then the remark, the
 * address with a copy button, and the tag if there is one. It keeps no state and deletes nothing
 * itself; a press on the bin is passed to the owner of the list, which asks first.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { Address } from '@/account/user/answers'
import { Icon } from '@/assets/Icon'
import { ModalIcons } from '@/assets/ModalIcons'
import { EvenText } from '@/components/text/EvenText'
import { PressableOpacity, SvgXml, Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { copyText } from '@/core/toasts/copyText'
import { reach, walletStyles } from '../walletStyles'

export function AddressEntry({ entry, onDelete }: { entry: Address; onDelete: () => void }) {
  const { t } = useTranslation()
  const { currency, chain, remark, address, withdrawTag } = entry
  // The group takes the remark as its label, so a screen reader can tell which entry the two
  // buttons belong to. The double negation turns an empty tag into false; otherwise the empty
  // string itself would become a child of the View, outside a Text.
  return (
    <View role="group" aria-label={remark} style={styles.entry}>
      <View style={walletStyles.spread}>
        <View style={walletStyles.row}>
          <Text style={styles.coin}>{currency}</Text>
          <Text style={[walletStyles.caption, styles.badge]}>{chain}</Text>
        </View>
        <PressableOpacity accessibilityLabel={t('kit.delete')} hitSlop={reach} onPress={onDelete}>
          <Icon name="fa-light fa-trash-can" size={16} color={colors.grey5} />
        </PressableOpacity>
      </View>
      <Text>{remark}</Text>
      <View style={walletStyles.spread}>
        <View style={walletStyles.fill}>
          <EvenText style={walletStyles.caption}>{address}</EvenText>
        </View>
        <PressableOpacity
          accessibilityLabel={t('kit.copy')}
          hitSlop={reach}
          onPress={() => copyText(address, t)}
        >
          <SvgXml xml={ModalIcons.copy} width={15} />
        </PressableOpacity>
      </View>
      {!!withdrawTag && <Text style={walletStyles.caption}>{`${t('address.10')}: ${withdrawTag}`}</Text>}
    </View>
  )
}

/**
 * Read once when the module loads. The component above may use these constants because its body
 * runs at render time, after the module has been evaluated.
 */
const { colors } = appTheme
const styles = StyleSheet.create({
  entry: { gap: 6, padding: 14, borderRadius: 8, backgroundColor: colors.grey1 },
  coin: { fontSize: 16, fontWeight: '500' },
  badge: {
    paddingHorizontal: 8,
    borderRadius: 9,
    overflow: 'hidden',
    backgroundColor: colors.grey4,
    color: colors.black,
  },
})
