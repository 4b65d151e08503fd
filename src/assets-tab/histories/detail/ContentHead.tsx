/*
 * Renders the row of captions above a history's lines, between two dividers. The first two
 * captions take their widths from historyStyles, the styles that the rows share, and the last one
 * ends up at the right because the middle column takes all the remaining space.
 */
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { assetStyles } from '@/assets-tab/assetStyles'
import { Divider } from '@/components/pictures/Divider'
import { Text } from '@/components/text/Text'
import { historyStyles } from '../historyStyles'

type Props = {
  /** The caption of the middle column. */
  typeTitle: string
  /** Shown above the captions. */
  children?: ReactNode
}

/** The captions of a history's columns. */
export function ContentHead({ typeTitle, children }: Props) {
  const { t } = useTranslation()
  return (
    <>
      <Divider />
      {children}
      <View style={[historyStyles.line, styles.captions]}>
        <Text style={[assetStyles.caption, historyStyles.time]}>{t('assets.account.timeDateTitle')}</Text>
        <Text style={[assetStyles.caption, historyStyles.type]}>{typeTitle}</Text>
        <Text style={assetStyles.caption}>{t('assets.account.quantityCurrencyTitle')}</Text>
      </View>
      <Divider />
    </>
  )
}

/**
 * Only the caption row has this fixed height; the children stand outside it and keep their own.
 */
const styles = StyleSheet.create({ captions: { height: 38 } })
