/*
 * Draws the subscription form in one scroll view: the product's facts, the amount, the bonus rules
 * if there are some, the schedule, then consent and button. useEarnDetailFlatList keeps the form's
 * state and rules, and this component deals its values and handlers out to the parts. Modals
 * belong to the parent and are requested by name.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { HeldForm } from '@/components/press/HeldForm'
import { appTheme } from '@/core/theme/appTheme'
import { navigator } from '@/navigation/route/navigator'
import { aprText } from '../aprText'
import type { EarnProduct } from '../EarnProduct'
import { EARN_MODAL_TYPE, type EarnModal, FOOTER_HEIGHT, isFixedTerm, termKey } from '../earnConstants'
import { earnStyles } from '../earnStyles'
import { EarnDetailFooterContent } from './EarnDetailFooterContent'
import { EarnDetailItemAmount } from './EarnDetailItemAmount'
import { EarnDetailItemRules } from './EarnDetailItemRules'
import { EarnDetailItemSchedule } from './EarnDetailItemSchedule'
import { EarnDetailItemTitleText } from './EarnDetailItemTitleText'
import { useEarnDetailFlatList } from './useEarnDetailFlatList'

type Props = {
  product: EarnProduct
  /** The terms are being asked for again. */
  isRefreshing: boolean
  /** Asks for the product's record of this moment. */
  loadNewest: () => Promise<EarnProduct | undefined>
  /**
   * Opens the named modal; without a name it closes the one that is open.
   */
  handleShowModals: (name?: EarnModal) => void
}

/**
 * The form hook runs inside this render, so observable values it reads there redraw the form too.
 * Without the observer they wouldn't.
 */
export const EarnDetailFlatList = observer((props: Props) => {
  const { product, isRefreshing, handleShowModals } = props
  const { t } = useTranslation()
  // The hook gets loadNewest because a press on the button is checked against the terms of that
  // moment, not those from the opening of the page.
  const form = useEarnDetailFlatList(product, props.loadNewest)
  const handleRuleInfo = () => {
    // The rules are a route, not one of the parent's modals, so opening them wouldn't close a
    // modal by itself.
    handleShowModals()
    navigator.navigate('rulesBottomSheet')
  }
  // With the keyboard open, a first tap on Max or the button would only close it if
  // keyboardShouldPersistTaps weren't set to "handled". A fixed term with a period of 0 shows --
  // instead of "0 Days".
  return (
    <ScrollView
      contentContainerStyle={[earnStyles.gutter, styles.content]}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
    >
      <HeldForm isHeld={form.isSending}>
        <View style={styles.items}>
          <View style={styles.facts}>
            <EarnDetailItemTitleText
              title={t('earn.detail.pastHoursApr')}
              text={aprText(product)}
              titleStyle={styles.aprTitle}
              textStyle={styles.apr}
            />
            <EarnDetailItemTitleText title={t('earn.detail.term')} text={t(termKey(product))} />
            {isFixedTerm(product) && (
              <EarnDetailItemTitleText
                title="Duration"
                text={product.period ? `${product.period} Days` : '--'}
              />
            )}
          </View>
          <EarnDetailItemAmount
            product={product}
            inputValue={form.inputValue}
            availableBalance={form.availableBalance}
            onChangeInputValue={form.onChangeInputValue}
            setAmountToMax={form.setAmountToMax}
            addFundsPress={() => handleShowModals(EARN_MODAL_TYPE.ADD_FUNDS)}
          />
          {form.bonus && <EarnDetailItemRules {...form.bonus} ruleInfoPress={handleRuleInfo} />}
          <EarnDetailItemSchedule />
        </View>
        <View style={styles.footer}>
          <EarnDetailFooterContent
            checked={form.checked}
            toggleCheckbox={form.toggleCheckbox}
            buttonDisabled={form.buttonDisabled}
            isSending={form.isSending}
            isRefreshing={isRefreshing}
            buttonClick={form.buttonClick}
          />
        </View>
      </HeldForm>
    </ScrollView>
  )
})

/**
 * The content fills at least the height of the view. The footer takes spare height up to its
 * maximum, and what remains goes between it and the items; longer content simply scrolls.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'space-between' },
  items: { gap: 22 },
  facts: { gap: 10 },
  aprTitle: { fontWeight: '500', color: appTheme.colors.black },
  apr: { fontSize: 25, fontWeight: '500' },
  // On a short screen the space above the button shrinks, so that the button stays visible.
  footer: { flexGrow: 1, justifyContent: 'flex-end', maxHeight: FOOTER_HEIGHT },
})
