/*
 * One row of an order's page: the title, its text at the right edge and, for rows of the COPYBOARD
 * type, a button that copies the text. The rows come from orderRows, which sets that type for the
 * order number only.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { touchTarget } from '@/components/press/touchTarget'
import { PressableOpacity, Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { copyText } from '@/core/toasts/copyText'
import { ASSETS_EARN_DETAIL_FLAT_LIST_ITEM_TYPE } from '../Assets'
import { earnStyles } from '../earnStyles'
import type { OrderRow } from './orderRows'

/**
 * The drawn size of the icon, from which the touch area around it is worked out too.
 */
const iconSize = 15

export function AssetsEarnTitleTextCopyFlatListItem({ item: { type, title, text } }: { item: OrderRow }) {
  const { t } = useTranslation()
  return (
    <View style={styles.row}>
      <Text style={earnStyles.label}>{title}</Text>
      <Text style={[earnStyles.figure, styles.text]}>{text}</Text>
      {type === ASSETS_EARN_DETAIL_FLAT_LIST_ITEM_TYPE.COPYBOARD && (
        <PressableOpacity
          accessibilityLabel={t('kit.copy')}
          hitSlop={touchTarget(iconSize)}
          onPress={() => copyText(text, t)}
        >
          <Icon name="fa-light fa-copy" size={iconSize} color={appTheme.colors.grey5} />
        </PressableOpacity>
      )}
    </View>
  )
}

/**
 * The text takes the width that is left, which keeps it at the right edge with or without a copy
 * button.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingVertical: 12 },
  text: { flex: 1, textAlign: 'right' },
})
