/*
 * Shows an amount field with a note and the position's figures inside the common edit frame.
 * `useAddMarginSheet` supplies the text, the limit check and the disabled state, while the caller
 * supplies the labels and figures and does the sending. Confirming passes the cleaned amount to
 * the caller together with a function that closes the sheet.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { DetailRow } from '../../shared/DetailRow'
import { FieldNote } from '../../shared/form/FieldNote'
import { NumberField } from '../../shared/form/NumberField'
import { Tag } from '../../shared/Tag'
import { EditSheetFrame, type EditSheetProps } from './EditSheetFrame'
import { type AddMarginOptions, useAddMarginSheet } from './useAddMarginSheet'

const { colors } = appTheme

/** A current figure of the position; `estimate` is its value after the change. */
type MarginInfo = {
  /**
   * Also the row's React key, so it must be unique among the infos.
   */
  label: string
  origin: string
  /**
   * The arrow and the second value are left out when this is undefined or empty. The text "0"
   * still counts as an estimate.
   */
  estimate?: string
  originIsTag?: boolean
  estimateIsTag?: boolean
}

type AddMarginSheetProps = EditSheetProps &
  AddMarginOptions & {
    label: string
    placeholder?: string
    /** Label of the switch between adding and removing margin. */
    marginType?: string
    onTypeChange?: () => void
    /**
     * Takes the place of `balance` under the field while the amount exceeds its limit.
     */
    errMsg?: string
    balance?: string
    infos?: MarginInfo[]
    /**
     * The amount is the typed text without a trailing point: "12." arrives as "12", and "12.5" is
     * unchanged. A lone "." becomes empty.
     */
    onConfirm: (amount: string, close: () => void) => unknown
  }

const Value = ({ text, isTag }: { text: string; isTag?: boolean }) =>
  isTag ? <Tag text={text} /> : <Text style={styles.value}>{text}</Text>

const InfoRow = ({ label, origin, estimate, originIsTag, estimateIsTag }: MarginInfo) => (
  <DetailRow label={label}>
    <Value text={origin} isTag={originIsTag} />
    {!!estimate && (
      <View style={styles.estimate}>
        <Icon name="fa-regular fa-arrow-right" size={12} color={colors.grey8} />
        <Value text={estimate} isTag={estimateIsTag} />
      </View>
    )}
  </DetailRow>
)

/**
 * Mounted only while the sheet is visible, so the state its hook holds starts afresh at each
 * opening. The frame receives all the props first, and the `disabled`, `onConfirm` and `onClosed`
 * given after them take precedence. Once the frame has closed, `setVisible(false)` unmounts this
 * component.
 */
const OpenSheet = observer((props: AddMarginSheetProps) => {
  const { margin, isExceeded, disabled, handleMarginChange } = useAddMarginSheet(props)
  return (
    <EditSheetFrame
      {...props}
      disabled={disabled}
      onConfirm={(close) => props.onConfirm(margin.replace(/\.$/, ''), close)}
      onClosed={() => props.setVisible(false)}
    >
      <NumberField
        label={props.label}
        value={margin}
        placeholder={props.placeholder}
        hasError={isExceeded}
        unit={props.marginType}
        unitWidth={108}
        onChangeText={handleMarginChange}
        onUnitPress={props.onTypeChange}
      />
      <FieldNote isError={isExceeded} text={isExceeded ? props.errMsg : props.balance} />
      <View style={styles.infos}>
        {props.infos?.map((info) => (
          <InfoRow key={info.label} {...info} />
        ))}
      </View>
    </EditSheetFrame>
  )
})

/** Asks for an amount of margin to add to a position or to remove from it. */
export const AddMarginSheet = (props: AddMarginSheetProps) =>
  props.visible ? <OpenSheet {...props} /> : null

/**
 * Tabular figures are equally wide, so an estimate doesn't jitter as its digits change during
 * typing.
 */
const styles = StyleSheet.create({
  infos: { marginTop: 4, paddingTop: 6, borderTopWidth: 1, borderTopColor: colors.grey4 },
  value: { fontSize: 13, fontWeight: '500', fontVariant: ['tabular-nums'] },
  estimate: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 6,
    minWidth: 92,
    paddingLeft: 8,
  },
})
