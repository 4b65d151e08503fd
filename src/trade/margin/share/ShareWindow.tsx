import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icons } from '@/assets/Icons'
import { ModalWindow } from '@/components/dialogs/ModalWindow'
import { SvgXml } from '@/components/pictures/SvgXml'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { useSending } from '@/components/useSending'
import { appTheme } from '@/core/theme/appTheme'
import type { Item as ClosedTrade } from '@/models/margin/record/Item'
import { shareView } from '@/platform/shareView'
import { TradePicture } from './TradePicture'

const { colors } = appTheme

const RoundButton = ({ label, icon, onPress }: { label: string; icon: string; onPress: () => void }) => (
  <PressableOpacity accessibilityLabel={label} style={styles.button} onPress={() => onPress()}>
    <SvgXml xml={icon} width={18} color={colors.grey5} />
  </PressableOpacity>
)

export function ShareWindow({ trade, onClose }: { trade: ClosedTrade; onClose: () => void }) {
  const { t } = useTranslation()
  const picture = useRef<View>(null)
  // After a failure the card stays, to be shared again.
  const { handlePress: shareAddress } = useSending(() => shareView(picture, 'jpg').then(onClose, () => {}))
  return (
    <ModalWindow isVisible animationType="slide" onRequestClose={onClose}>
      <View style={styles.layer}>
        {/* The corners are cut outside the picture: its format knows no transparency. */}
        <View style={styles.frame}>
          <TradePicture trade={trade} viewRef={picture} />
        </View>
        <View style={styles.buttons}>
          <RoundButton label={t('kit.close')} icon={Icons.close} onPress={onClose} />
          <RoundButton
            label={t('tradeSheet.margin.historyDetail.btns.share')}
            icon={Icons.share}
            onPress={shareAddress}
          />
        </View>
      </View>
    </ModalWindow>
  )
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, backgroundColor: '#000000CC' },
  frame: { borderRadius: 10, overflow: 'hidden' },
  buttons: { flexDirection: 'row', gap: 32 },
  button: {
    width: 42,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 21,
    backgroundColor: colors.grey4,
  },
})
