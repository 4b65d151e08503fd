/*
 * Renders the form sheet of a new alert and, over it, the sheet with the choices for type or
 * frequency. It keeps no state: values and handlers arrive in creation, and an edit travels
 * through a handler and comes back as a new form value. The form sheet exists as long as a coin is
 * set. Sending sets isClosing, which makes the sheet slide out, and its close callback then resets
 * the whole flow.
 */
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet } from 'react-native'
import { Svgs } from '@/assets/Svgs'
import { Input } from '@/components/inputs/Input'
import { Options } from '@/components/lists/Options'
import { Svg } from '@/components/pictures/Svg'
import { FlatButton } from '@/components/press/FlatButton'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { BottomSheet } from '@/components/sheets/BottomSheet'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { useFrequency, useType } from './alertOptions'
import { CreateSheetHeader } from './CreateSheetHeader'
import type { AlertCreation } from './useCreateAlert'

const { colors, guide } = appTheme

/**
 * The visible text is only the current choice, so the accessibility label joins it to the field's
 * name as "label: choice".
 */
const ChoiceField = ({ label, text, onPress }: { label: string; text: string; onPress: () => void }) => (
  <>
    <Text style={styles.label}>{label}</Text>
    <TouchableOpacity accessibilityLabel={`${label}: ${text}`} style={styles.field} onPress={onPress}>
      <Text>{text}</Text>
      <Svg source={Svgs.other.down} width={8} adaptive={false} fill={colors.grey5} />
    </TouchableOpacity>
  </>
)

/**
 * The quote comes in as a prop because the form values in creation know nothing of the currency.
 */
function CreateForm({ creation, quote }: { creation: AlertCreation; quote: string }) {
  const { t } = useTranslation()
  const { form, handleOpeningOptions } = creation
  const [type, frequency] = [useType(), useFrequency()]
  // The translated label names USDT, which is swapped for the coin's own quote: "Price (USDT)"
  // becomes "Price (USD)" for BTC/USD. A translation without USDT stays as it is.
  const priceLabel = t('alert.price').replace('USDT', quote)
  // The price field shows the filtered text from the form, not the raw keystrokes, so typing 12,5
  // shows 12.5. With taps set to "handled", the submit button works on the first press while the
  // keyboard is open.
  return (
    <ScrollView contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
      <Text style={styles.label}>{priceLabel}</Text>
      <Input
        backdrop
        accessibilityLabel={priceLabel}
        keyboardType="numeric"
        returnKeyType="done"
        renderErrorMessage={false}
        borderBottomColor={colors.grey1}
        inputHeight={40}
        inputFontSize={guide.fontSize.M}
        value={form.price}
        onChangeText={creation.handlePriceChange}
      />
      <ChoiceField
        label={type.title}
        text={type.textOf(form.type)}
        onPress={() => handleOpeningOptions('type')}
      />
      <ChoiceField
        label={frequency.title}
        text={frequency.textOf(form.frequency)}
        onPress={() => handleOpeningOptions('frequency')}
      />
      <FlatButton
        primary
        title={t('alert.createAlert')}
        containerStyle={styles.submit}
        onPress={creation.handleCreateAlertSubmit}
      />
    </ScrollView>
  )
}

/** The form of a new alert, and the two lists of choices that open over it. */
export function CreateSheet({ creation }: { creation: AlertCreation }) {
  // These hooks must stay above the early return, since React needs the same hooks in the same
  // order whether or not a coin is set.
  const [type, frequency] = [useType(), useFrequency()]
  const { coin, form, optionSheet } = creation
  // Clearing the coin is what removes the sheets, so the close handler needs no separate
  // visibility flag.
  if (!coin) return null
  // The keys equal the values of optionSheet, and the styles for the sheet heights use them too. A
  // further kind of choice therefore needs an entry here and a style of the same name.
  const choices = {
    type: { ...type, selected: form.type, updateValue: creation.handleTypeChange },
    frequency: { ...frequency, selected: form.frequency, updateValue: creation.handleFrequencyChange },
  }
  // A swipe and a sent form end in the same close callback, so the clean-up happens in one place.
  return (
    <>
      <BottomSheet
        isVisible
        disabledConentPressable
        title={() => <CreateSheetHeader coin={coin} onOpen={creation.handleOpeningSelectCoin} />}
        style={styles.sheet}
        isHandleClose={creation.isClosing}
        close={creation.handleClosingCreateSheet}
      >
        <CreateForm creation={creation} quote={coin.quote} />
      </BottomSheet>
      {optionSheet && (
        <BottomSheet
          isVisible
          title={choices[optionSheet].title}
          style={styles[optionSheet]}
          close={creation.handleClosingOptions}
        >
          <Options data={choices[optionSheet]} />
        </BottomSheet>
      )}
    </>
  )
}

/**
 * The heights of the choice sheets follow their number of rows: 145 for two types and 193 for
 * three frequencies, so one more choice adds 48.
 */
const styles = StyleSheet.create({
  sheet: { height: 380 },
  type: { height: 145 },
  frequency: { height: 193 },
  form: { paddingHorizontal: 20 },
  label: { marginTop: 16, marginBottom: 8, fontSize: guide.fontSize.S, lineHeight: 16, color: colors.grey8 },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 40,
    paddingHorizontal: 10,
    borderRadius: 5,
    backgroundColor: colors.grey1,
  },
  submit: { marginTop: 24 },
})
