import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { DetailRow } from '../../shared/DetailRow'
import { SideTag } from '../../shared/SideTag'
import { Tag } from '../../shared/Tag'
import { EditSheetFrame, type EditSheetProps } from './EditSheetFrame'
import { TpslLeg } from './TpslLeg'
import type { TpslValue } from './tpslValue'
import { type PriceTypes, type TpslOptions, useTpslSheet } from './useTpslSheet'

type TpslSheetProps = EditSheetProps &
  Omit<TpslOptions, 'isBuy'> & {
    info?: { isBuy?: boolean; types?: string; entryPrice?: string; markPrice?: string }
    priceTypeVisible?: boolean
    onConfirm: (value: TpslValue, close: () => void, priceType: PriceTypes) => unknown
  }

const OpenSheet = observer((props: TpslSheetProps) => {
  const { t } = useTranslation()
  const { isBuy, types, entryPrice, markPrice } = props.info ?? {}
  const { value, priceType, legs, disabled } = useTpslSheet({ ...props, isBuy })
  return (
    <EditSheetFrame
      {...props}
      disabled={disabled}
      onConfirm={(close) => props.onConfirm(value, close, priceType)}
      onClosed={() => props.setVisible(false)}
    >
      <View>
        <DetailRow label={t('tradeSheet.tpslSheet.symbol')} value={props.pair}>
          {isBuy !== undefined && <SideTag isBuy={isBuy} />}
          {!!types && <Tag text={types} />}
        </DetailRow>
        {!!entryPrice && <DetailRow label={t('tradeSheet.tpslSheet.entryPrice')} value={entryPrice} />}
        {!!markPrice && <DetailRow label={t('tradeSheet.tpslSheet.markPrice')} value={markPrice} />}
      </View>
      {legs.map((form) => (
        <TpslLeg key={form.leg} form={form} priceTypeVisible={props.priceTypeVisible} />
      ))}
    </EditSheetFrame>
  )
})

/** Sets a position's take-profit and stop-loss. Every opening starts from the caller's data. */
export const TpslSheet = (props: TpslSheetProps) => (props.visible ? <OpenSheet {...props} /> : null)
