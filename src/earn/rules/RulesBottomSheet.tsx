/*
 * Shows the rules of bonus interest in a bottom sheet: the base rules, a note, then two titled
 * lists. All texts come from the dictionaries, and RuleRow draws each part. The sheet has no
 * visible state of its own, because it is open for as long as its route is.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { BottomSheet } from '@/components/sheetKit'
import { Screen } from '@/core/theme/Screen'
import { navigator } from '@/navigation/route/navigator'
import { EARN_DETAIL_RULE_FLAT_LIST_ITEM_TYPE } from '../earnConstants'
import { earnStyles } from '../earnStyles'
import { type Rule, RuleRow } from './RuleRow'
import { useTranslationHelper } from './useTranslationHelper'

/** How a bonus product's interest is worked out. A route of its own, over the product's detail. */
export function RulesBottomSheet() {
  const { t, getLocalizedArray } = useTranslationHelper()
  // No type is passed, so RuleRow falls back to a title with its list.
  const titledList = (name: string) => (
    <RuleRow
      title={t(`earn.ruleBottomSheet.${name}.title`)}
      list={getLocalizedArray(`earn.ruleBottomSheet.${name}.list`)}
    />
  )
  // Closing goes back in the navigation, which removes the route and the sheet with it.
  return (
    <View style={styles.page}>
      <BottomSheet
        isVisible
        disabledConentPressable
        title={t('earn.detail.rule.title')}
        style={styles.sheet}
        close={navigator.goBack}
      >
        <View style={styles.area}>
          <ScrollView contentContainerStyle={[earnStyles.gutter, styles.rules]}>
            <View>
              {getLocalizedArray<Rule>('earn.ruleBottomSheet.baseRules').map((rule) => (
                <RuleRow key={rule.title ?? rule.text} {...rule} />
              ))}
            </View>
            <RuleRow type={EARN_DETAIL_RULE_FLAT_LIST_ITEM_TYPE.NOTE} text={t('earn.ruleBottomSheet.note')} />
            {titledList('redemption')}
            {titledList('importantNotes')}
          </ScrollView>
        </View>
      </BottomSheet>
    </View>
  )
}

/**
 * Worked out once, when the module loads. On a screen 800 high the sheet gets 480 and the
 * scrolling area 420, with 60 kept for the rest of the sheet.
 */
const height = 0.6 * Screen.screenHeight
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  sheet: { height },
  area: { height: height - 60 },
  rules: { gap: 20, paddingTop: 12, paddingBottom: 24 },
})
