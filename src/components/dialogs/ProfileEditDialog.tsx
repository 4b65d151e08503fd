/*
 * Lets the user change an avatar and a name, and hands both to the parent on saving. `useEditing`
 * holds a draft beside the saved profile, and the dialog compares the two to enable the save
 * button. A picture arrives indirectly: a tap opens `OptionSheet`, the choice lands in that store,
 * and a reaction copies it into the draft. Closing the dialog clears the picked file and resets
 * the store.
 */
import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect, useLayoutEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Platform, StyleSheet, View } from 'react-native'
import { DrawerIcons } from '@/assets/DrawerIcons'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import type { PickedPhoto } from '@/platform/photoPicker'
import { Input } from '../inputs/Input'
import { OptionSheet } from '../option-sheet/OptionSheet'
import { OptionSheetOverlay } from '../option-sheet/OptionSheetOverlay'
import { Portrait } from '../pictures/Portrait'
import { SvgXml } from '../pictures/SvgXml'
import { FlatButton } from '../press/FlatButton'
import { PressableOpacity } from '../press/PressableOpacity'
import { Text } from '../text/Text'
import { Dialog } from './Dialog'

const { colors, guide } = appTheme

/**
 * Any `usernameNo` other than 0 makes the name read-only.
 */
type Profile = { avatarSorce?: string; username?: string; usernameNo?: number }
type Props = {
  user?: Profile | null
  isVisible: boolean
  onBackdropPress: () => void
  /**
   * `file` is an empty object when no picture was picked, and both names are passed even if only
   * the picture changed.
   */
  onConfirm: (file: Partial<PickedPhoto>, username?: string, oldUsername?: string) => void
}

const shownAddress = (uri: string) => (Platform.OS === 'ios' ? uri.replace(/^file:\/\//, '') : uri)

/**
 * The edited values. They reset to the user's own when the dialog opens or those change; a picked picture
 * replaces the avatar.
 */
function useEditing({ avatarSorce, username }: Profile, isVisible: boolean) {
  // The first render already has the user's values; later changes of the props come in through the
  // effect below.
  const [edited, setEdited] = useState({ avatar: avatarSorce, username })
  const [file, setFile] = useState<Partial<PickedPhoto>>({})

  // While the dialog fades out it still shows what the user has saved.
  useLayoutEffect(() => {
    if (isVisible) setEdited({ avatar: avatarSorce, username })
  }, [avatarSorce, username, isVisible])
  // Runs on each closing, and also on mounting while hidden. Without it the next opening would
  // hand over the old file on saving.
  useEffect(() => {
    if (isVisible) return
    OptionSheet.reset()
    setFile({})
  }, [isVisible])
  // `reaction` returns its disposer, which the effect passes on, so listening ends on unmount. It
  // reports changes only, not the value found at the start.
  useEffect(
    () =>
      reaction(
        () => OptionSheet.avatarFile,
        (picked) => {
          const { uri } = picked
          // A value without an address isn't a picture and must leave the draft alone.
          if (!uri) return
          setFile(picked)
          // The reaction is set up once, so it has to build on the current draft; values captured
          // on the first render would undo a name typed since.
          setEdited((before) => ({ ...before, avatar: shownAddress(uri) }))
        },
      ),
    [],
  )
  return { edited, setEdited, file }
}

/** Edits the profile picture and, once, the user name. The parent sends the request. */
export const ProfileEditDialog = observer(({ user, isVisible, onBackdropPress, onConfirm }: Props) => {
  const { t } = useTranslation()
  // Without a user, all three are undefined and the dialog still renders.
  const { avatarSorce, username, usernameNo } = user ?? {}
  // The object is new on each render, but the hook takes its strings apart, so its effects run
  // only when a value changes.
  const { edited, setEdited, file } = useEditing({ avatarSorce, username }, isVisible)
  // Compares values rather than remembering edits: typing the old name again disables the button
  // once more.
  const isUnchanged = edited.avatar === avatarSorce && edited.username === username
  return (
    <Dialog isVisible={isVisible} onBackdropPress={onBackdropPress} overlayStyle={styles.panel}>
      <PressableOpacity
        accessibilityLabel={t('drawer.edit')}
        onPress={() => OptionSheet.open('PROFILE')}
        style={styles.avatar}
      >
        <Portrait uri={edited.avatar} size={60} />
        <View style={styles.camera}>
          <SvgXml xml={DrawerIcons.camera} width={Screen.w(18)} />
        </View>
      </PressableOpacity>
      {usernameNo ? (
        <>
          <Text style={styles.fixedName}>{edited.username}</Text>
          <Text style={styles.hint}>{t('drawer.dialog.usernameBlock')}</Text>
        </>
      ) : (
        <>
          <Input
            value={edited.username}
            accessibilityLabel={t('drawer.dialog.username')}
            autoCapitalize="none"
            autoCorrect={false}
            onChangeText={(name) => setEdited((before) => ({ ...before, username: name }))}
            borderBottomColor={colors.cyan}
            containerStyle={styles.field}
            inputStyle={styles.name}
            renderErrorMessage={false}
          />
          <Text style={styles.hint}>{t('drawer.dialog.username')}</Text>
        </>
      )}
      <FlatButton
        small
        rise
        disabled={isUnchanged}
        containerStyle={styles.save}
        title={t('app.save')}
        onPress={() => onConfirm(file, edited.username, username)}
      />
      {Platform.OS === 'ios' && <OptionSheetOverlay isGlobal={false} />}
    </Dialog>
  )
})

/**
 * The camera badge is placed against the 60 by 60 avatar box and hangs over its lower right corner
 * by 7 and 5.
 */
const styles = StyleSheet.create({
  panel: { width: 300, alignItems: 'center' },
  avatar: { width: 60, height: 60, marginBottom: 32 },
  // Uses the panel's colour, so that it looks cut out of the picture.
  camera: {
    position: 'absolute',
    right: -7,
    bottom: -5,
    padding: 3,
    borderRadius: 8,
    backgroundColor: '#222222',
  },
  field: { width: 205, minWidth: 185 },
  name: { textAlign: 'center', fontSize: guide.fontSize.M, color: '#ffffff' },
  fixedName: { fontSize: guide.fontSize.M, color: colors.grey5 },
  hint: { marginTop: 8, textAlign: 'center', fontSize: guide.fontSize.S, color: colors.grey5 },
  save: { marginTop: 30, alignSelf: 'stretch' },
})
