/*
 * Shows the picture at an address in a frame of fixed size, with a spinner over it until it has
 * loaded and a warning icon if loading fails. The callbacks of the image move the state on.
 */
import { useState } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { Image } from '@/components/pictures/Image'
import { appTheme } from '@/core/theme/appTheme'

/** Mount one for each address. */
export function CaptchaPicture({ address }: { address: string }) {
  // Nothing sets this back to 'loading'. With a new address in the same instance, the old
  // picture's state would remain, so the parent uses the address as the `key` too.
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading')
  return (
    <View style={styles.frame}>
      <Image
        source={{ uri: address }}
        style={styles.picture}
        contentFit="contain"
        cachePolicy="none"
        accessible={false}
        onLoad={() => setState('shown')}
        onError={() => setState('failed')}
      />
      {state === 'loading' && <ActivityIndicator style={styles.over} color={colors.black} />}
      {state === 'failed' && (
        <View style={styles.over}>
          <Icon name="fa-light fa-triangle-exclamation" size={24} color={colors.grey5} />
        </View>
      )}
    </View>
  )
}

const { colors } = appTheme
const styles = StyleSheet.create({
  frame: { width: 160, height: 56, borderRadius: 6, overflow: 'hidden', backgroundColor: colors.grey4 },
  picture: { width: '100%', height: '100%' },
  over: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
})
