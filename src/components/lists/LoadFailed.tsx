/*
 * Fills the free space with a centred message and a button. It loads nothing itself and keeps no
 * state: the caller decides when to show it and what a retry does.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { FlatButton } from '../press/FlatButton'
import { Text } from '../text/Text'

const { colors } = appTheme

/** Shown when data could not be loaded, with a retry button. */
export function LoadFailed({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation()
  return (
    <View style={styles.box}>
      <Text style={styles.text}>{t('network.loadFail')}</Text>
      <FlatButton small grey1 width={140} title={t('kit.loadAgain')} onPress={onRetry} />
    </View>
  )
}

/**
 * `flex: 1` centres the box just where the parent has a height to share out.
 */
const styles = StyleSheet.create({
  box: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 40 },
  text: { fontSize: 12, lineHeight: 18, textAlign: 'center', color: colors.grey5 },
})
