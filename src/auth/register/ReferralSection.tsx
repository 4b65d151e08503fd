/*
 * Shows a heading that folds a referral code field in and out. Whether it is open is local state,
 * while the code itself belongs to the parent and comes back through onChange.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { touchHeight } from '@/components/press/touchTarget'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { FormField } from '../FormField'

/**
 * Used for both the drawn row and its hitSlop. Keep it as one constant, or the touch area would be
 * worked out for a height that the row no longer has.
 */
const height = 36

/** The optional referral code, folded away until the user wants it. */
export function ReferralSection({ code, onChange }: { code: string; onChange: (code: string) => void }) {
  const { t } = useTranslation()
  // Folding unmounts the field but does not touch the code. A user who types one and folds the
  // section finds it again on opening, and it still counts for the parent.
  const [isOpen, setIsOpen] = useState(false)
  return (
    <View>
      <PressableOpacity
        style={styles.head}
        hitSlop={touchHeight(height)}
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
      >
        <Text style={styles.title}>{t('user.referralAccordion')}</Text>
        <View style={isOpen && styles.turned}>
          <Icon name="fa-solid fa-caret-down" size={12} color={colors.grey8} />
        </View>
      </PressableOpacity>
      {isOpen && (
        <FormField
          placeholder={t('user.referralHint')}
          keyboardType="email-address"
          autoCapitalize="none"
          autoCorrect={false}
          maxLength={30}
          renderErrorMessage={false}
          value={code}
          onChangeText={onChange}
        />
      )}
    </View>
  )
}

const { colors } = appTheme
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignSelf: 'flex-start', alignItems: 'center', gap: 8, height },
  title: { color: colors.grey8 },
  turned: { transform: [{ rotate: '180deg' }] },
})
