/*
 * Shows the rates of a bonus product as ticked or unticked lines, between a title with an info
 * button and a closing description. Texts, rates and ticks come ready from `bonusRules` through
 * the props, so nothing is calculated here, and a press on the button only calls `ruleInfoPress`.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { touchTarget } from '@/components/press/touchTarget'
import { PressableOpacity, Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { earnStyles } from '../earnStyles'
import type { BonusRules } from './bonusRules'

/**
 * Both the icons and the button's hit slop depend on this, so a new size changes the touch area
 * along with the drawing.
 */
const iconSize = 15

/**
 * Each rule's text is also its React key, so the texts must differ from one another in every
 * language.
 */
export function EarnDetailItemRules({
  rules,
  rulesDescription,
  ruleInfoPress,
}: BonusRules & { ruleInfoPress: () => void }) {
  const { t } = useTranslation()
  const title = t('earn.detail.rule.title')
  return (
    <View style={styles.rules}>
      <View style={styles.line}>
        <Text style={styles.title}>{title}</Text>
        <PressableOpacity accessibilityLabel={title} hitSlop={touchTarget(iconSize)} onPress={ruleInfoPress}>
          <Icon name="fa-light fa-circle-info" size={iconSize} color={colors.grey5} />
        </PressableOpacity>
      </View>
      {rules.map(({ isCheck, text, apr }) => (
        <View key={text} style={styles.line}>
          <Icon
            name={isCheck ? 'fa-solid fa-circle-check' : 'fa-light fa-circle-check'}
            size={iconSize}
            color={isCheck ? colors.cyan : colors.grey5}
          />
          <Text style={styles.text}>{text}</Text>
          <Text style={earnStyles.figure}>{apr}</Text>
        </View>
      ))}
      <Text style={styles.description}>{rulesDescription}</Text>
    </View>
  )
}

/**
 * Runs when the module loads, before the component first renders, so the component can use
 * `colors` and `styles` from further up.
 */
const { colors, guide } = appTheme
const styles = StyleSheet.create({
  rules: { gap: 10 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { fontWeight: '500' },
  text: { flex: 1 },
  description: { fontSize: guide.fontSize.S, lineHeight: 17, fontWeight: '300', color: colors.grey8 },
})
