import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { ModalWindow } from '@/components/dialogs/ModalWindow'
import { useSending } from '@/components/useSending'
import type { ClosedTrade } from '@/models/margin/trades'
import { shareView } from '@/platform/shareView'
import { Buttons } from './Buttons'
import { TradePicture } from './TradePicture'

export function ShareWindow({ trade, onClose }: { trade: ClosedTrade; onClose: () => void }) {
  const picture = useRef<View>(null)
  // After a failure the card stays, to be shared again.
  const { handlePress: shareAddress } = useSending(() => shareView(picture, 'jpg').then(onClose, () => {}))
  return (
    <ModalWindow isVisible animationType="slide" onRequestClose={onClose}>
      <View style={styles.layer}>
        {/* The corners are rounded outside the captured view: the image format has no transparency. */}
        <View style={styles.frame}>
          <TradePicture trade={trade} viewRef={picture} />
        </View>
        <Buttons onClose={onClose} onShare={shareAddress} />
      </View>
    </ModalWindow>
  )
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, backgroundColor: '#000000CC' },
  frame: { borderRadius: 10, overflow: 'hidden' },
})
