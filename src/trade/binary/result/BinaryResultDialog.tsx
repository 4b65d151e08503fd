/*
 * Shows the outcome of a settled round in a dialog: a picture for victory or defeat, the total,
 * and the amount, closing price and closing time. The hook supplies the finished texts, the
 * visibility and the handlers, and this component only lays them out. Without texts it draws
 * nothing, and with them the dialog is mounted while isVisible decides whether it is open.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { ResultPictures } from '@/assets/ResultPictures'
import { Dialog } from '@/components/dialogs/Dialog'
import { SvgXml } from '@/components/pictures/SvgXml'
import { FlatButton } from '@/components/press/FlatButton'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { DetailRow } from '../../shared/DetailRow'
import { useResultDialog } from './useBinaryResultDialog'

const { colors } = appTheme

/** Watches the user's bets, and says what they won or lost as soon as their round is settled. */
export const BinaryResultDialog = observer(() => {
  // The prefix is put before each key used here, so "title" stands for
  // "tradeSheet.binary.resultDialog.title".
  const { t } = useTranslation(undefined, { keyPrefix: 'tradeSheet.binary.resultDialog' })
  // The texts are split off because they can be absent. The check below then lets the rest of the
  // render use them without testing each one.
  const { texts, ...result } = useResultDialog()
  if (!texts) return null
  // A press on the backdrop only closes the dialog, while the button has its own handler for going
  // to the positions. The picture and its test id follow isVictory, but the color of the total
  // comes from the hook as a separate value.
  return (
    <Dialog isVisible={result.isVisible} overlayStyle={styles.dialog} onBackdropPress={result.handleClose}>
      <ScrollView
        testID="bet-result"
        bounces={false}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <Text accessibilityRole="header" style={styles.title}>
          {t('title')}
        </Text>
        <View style={styles.outcome}>
          <SvgXml
            testID={result.isVictory ? 'victory' : 'defeat'}
            xml={result.isVictory ? ResultPictures.victory : ResultPictures.defeat}
            width={155}
          />
          <Text style={styles.product}>{`${texts.product}  |  ${t('rate')}`}</Text>
          <Text style={[styles.total, { color: result.color }]}>{texts.total}</Text>
        </View>
        <View style={styles.facts}>
          <DetailRow label={t('amount')} value={texts.amount} />
          <DetailRow label={t('closePrice')} value={texts.closePrice} />
          <DetailRow label={t('closeTime')} value={texts.closeTime} />
        </View>
        <FlatButton
          title={t('goPosition')}
          type="solid"
          color={colors.rise1}
          titleColor={colors.lightText}
          radius={8}
          onPress={result.handlePositionPress}
        />
      </ScrollView>
    </Dialog>
  )
})

/**
 * The dialog is 560 high, but at most 90% of its container: in one 600 high it gets 540. With
 * flexGrow the content fills that height and spreads its parts over it, and when the content is
 * taller, it scrolls.
 */
const styles = StyleSheet.create({
  dialog: { height: 560, maxHeight: '90%', paddingHorizontal: 20, paddingBottom: 20 },
  content: { flexGrow: 1, justifyContent: 'space-between', gap: 16 },
  title: { fontSize: 18, fontWeight: '600', textAlign: 'center' },
  outcome: { alignItems: 'center', gap: 8 },
  product: { fontSize: 13, color: colors.grey8 },
  total: { fontSize: 32, fontWeight: '600', fontVariant: ['tabular-nums'] },
  facts: { paddingTop: 12, borderTopWidth: 1, borderTopColor: colors.grey4 },
})
