/*
 * Draws a controlled row of tabs with a divider under it: the caller holds the selected index and
 * changes it in onChange. The labels also serve as React keys, so they must differ within one row.
 */
import { StyleSheet } from 'react-native'
import { Tab } from '@/components/bars/Tab'
import { Divider } from '@/components/pictures/Divider'
import { appTheme } from '@/core/theme/appTheme'

type Props = {
  labels: string[]
  selected: number
  textSize?: number
  onChange: (index: number) => void
}

/** The tabs under a page's title, over their line. */
export const PageTabs = ({ labels, selected, textSize = guide.fontSize.L, onChange }: Props) => (
  <>
    <Tab
      value={selected}
      height={40}
      activeColor={colors.black}
      edgeSpace={20}
      edgeAdaptive={false}
      shadowColor={colors.background}
      textStyle={[styles.label, { fontSize: textSize }]}
      onChange={onChange}
    >
      {labels.map((label) => (
        <Tab.Item key={label}>{label}</Tab.Item>
      ))}
    </Tab>
    <Divider />
  </>
)

/**
 * The default for textSize is read at each call, so guide only has to exist by the first render.
 */
const { colors, guide } = appTheme
const styles = StyleSheet.create({
  label: { lineHeight: 19 },
})
