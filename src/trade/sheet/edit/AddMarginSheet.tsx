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

/** A figure of the position now, and with `estimate` after the change. */
export type MarginInfo = {
  label: string
  origin: string
  estimate?: string
  originIsTag?: boolean
  estimateIsTag?: boolean
}

export type AddMarginSheetProps = EditSheetProps &
  AddMarginOptions & {
    label: string
    placeholder?: string
    /** Whether margin is added or taken, in words; shown as a switch. */
    marginType?: string
    onTypeChange?: () => void
    errMsg?: string
    balance?: string
    infos?: MarginInfo[]
    onConfirm: (amount: string, close: () => void) => unknown
  }

const Value = ({ text, isTag }: { text: string; isTag?: boolean }) =>
  isTag ? <Tag text={text} /> : <Text style={styles.value}>{text}</Text>

const InfoRow = ({ label, origin, estimate, originIsTag, estimateIsTag }: MarginInfo) => (
  <DetailRow label={label}>
    <Value text={origin} isTag={originIsTag} />
    {!!estimate && (
      <>
        <Icon name="fa-regular fa-arrow-right" size={12} color={colors.grey8} />
        <View style={styles.estimate}>
          <Value text={estimate} isTag={estimateIsTag} />
        </View>
      </>
    )}
  </DetailRow>
)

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

/** Takes an amount of margin to add to a position, or to take from it. */
export const AddMarginSheet = (props: AddMarginSheetProps) =>
  props.visible ? <OpenSheet {...props} /> : null

const styles = StyleSheet.create({
  infos: { marginTop: 4, paddingTop: 6, borderTopWidth: 1, borderTopColor: colors.grey4 },
  value: { fontSize: 13, fontWeight: '500', fontVariant: ['tabular-nums'] },
  estimate: { minWidth: 84, alignItems: 'flex-end' },
})
