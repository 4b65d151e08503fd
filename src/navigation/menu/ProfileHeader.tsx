/*
 * Shows who is signed in and lets them change picture and name. The user is read from the launcher
 * on each render, and pressing the avatar opens the edit dialog. Confirming closes the dialog and
 * hands the changes to `saveProfile`, which sends them and shows the outcome as toasts. The only
 * state held here is whether the dialog is open; it is reset when the drawer closes.
 */
import { useDrawerStatus } from '@react-navigation/drawer'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { DrawerIcons } from '@/assets/DrawerIcons'
import { Icons } from '@/assets/Icons'
import { ProfileEditDialog } from '@/components/dialogs/ProfileEditDialog'
import { Avatar } from '@/components/pictures/Avatar'
import { SvgXml } from '@/components/pictures/SvgXml'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Text } from '@/components/text/Text'
import { useSending } from '@/components/useSending'
import { Core } from '@/core/Core'
import { appTheme } from '@/core/theme/appTheme'
import { copyText } from '@/core/toasts/copyText'
import { type ProfileChanges, saveProfile } from './saveProfile'

const { colors, guide } = appTheme
/**
 * Widens the touch area of the small icons by 17 on each side: the close icon, 18 wide, reacts
 * over 52, and the copy icon, 11 wide, over 45.
 */
const reach = { top: 17, right: 17, bottom: 17, left: 17 }

/** The signed-in user, with a button to edit picture and name. */
export const ProfileHeader = observer(({ onClose }: { onClose: () => void }) => {
  const { t } = useTranslation()
  const [isEditing, setIsEditing] = useState(false)
  // The drawer stays mounted when the back button or a link closes it.
  if (useDrawerStatus() === 'closed' && isEditing) setIsEditing(false)
  // The button can still be pressed while the dialog fades out.
  const { handlePress: handleSave } = useSending((...changes: ProfileChanges) => {
    // The dialog goes away before the request is sent, so it doesn't wait for the answer. A
    // failure shows up as a toast, not in the dialog.
    setIsEditing(false)
    // Return the promise: it settles when both requests are over, and `useSending` needs it to
    // know how long the save is under way.
    return saveProfile(t, ...changes)
  })
  const { user } = Core.Launcher.user
  // A user can exist before the record has come. Until it has, the name shows as "--" and the edit
  // button is disabled, so that nobody edits a name that isn't loaded yet. The id has its own
  // test, since it doesn't depend on this flag.
  const isKnown = !!user?.profile.isKnown
  const id = user?.userId
  return (
    <View style={styles.header}>
      <View style={styles.row}>
        <TouchableOpacity
          accessibilityLabel={t('drawer.edit')}
          disabled={!isKnown}
          onPress={() => setIsEditing(true)}
        >
          <Avatar size={60} />
          <View style={styles.camera}>
            <SvgXml xml={DrawerIcons.camera} width={18} />
          </View>
        </TouchableOpacity>
        <TouchableOpacity accessibilityLabel={t('kit.close')} hitSlop={reach} onPress={onClose}>
          <SvgXml xml={Icons.close} width={18} color={colors.grey5} />
        </TouchableOpacity>
      </View>
      <Text style={styles.name} numberOfLines={1}>
        {isKnown ? user.username : '--'}
      </Text>
      <View style={styles.id}>
        <Text style={styles.idText}>{`${t('drawer.uid')}: ${id ?? '--'}`}</Text>
        {!!id && (
          <TouchableOpacity
            accessibilityLabel={t('kit.copy')}
            hitSlop={reach}
            onPress={() => copyText(String(id), t)}
          >
            <SvgXml xml={DrawerIcons.copy} width={11} />
          </TouchableOpacity>
        )}
      </View>
      <ProfileEditDialog
        user={user}
        isVisible={isEditing}
        onBackdropPress={() => setIsEditing(false)}
        onConfirm={handleSave}
      />
    </View>
  )
})

/**
 * The camera badge is placed against the touchable around the avatar. Its negative offsets let it
 * stick out 8 to the right and 4 below.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: 20, paddingTop: 20 },
  row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'flex-start' },
  camera: {
    position: 'absolute',
    right: -8,
    bottom: -4,
    padding: 4,
    borderRadius: 8,
    backgroundColor: colors.grey2,
  },
  name: { marginTop: 14, fontSize: guide.fontSize.XL, fontWeight: '600' },
  id: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 4 },
  idText: { fontSize: guide.fontSize.S, color: colors.grey8 },
})
