/*
 * Shows the form in a sheet for as long as the store holds a call; a backdrop press and a screen
 * change both close it through `hideAndReset`, which also clears what was typed.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { PlainSheet } from '@/components/sheets/PlainSheet'
import { useCloseWithScreen } from '@/components/useCloseWithScreen'
import { VerificationForm } from './VerificationForm'
import { VerificationStore } from './VerificationStore'

/** Opens over any screen whose operation needs a code, the fund password or the authenticator. */
export const VerificationSheet = observer(() => {
  // As the form's key, `opening` gives each new call a fresh form.
  const { visible, opening, hideAndReset } = VerificationStore
  useCloseWithScreen(hideAndReset)
  if (!visible) return null
  return (
    <PlainSheet
      isVisible
      style={styles.sheet}
      modalProps={{ animationType: 'slide' }}
      onBackdropPress={hideAndReset}
    >
      <VerificationForm key={opening} />
    </PlainSheet>
  )
})

const styles = StyleSheet.create({ sheet: { maxHeight: '94%' } })
