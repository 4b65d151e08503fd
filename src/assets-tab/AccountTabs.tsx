import { StyleSheet } from 'react-native'
import { Tab } from '@/components/bars/Tab'
import { appTheme } from '@/core/theme/appTheme'

type Props = {
  /** A missing label has no tab but keeps its index. */
  labels: (string | undefined)[]
  selected: number
  onChange: (index: number) => void
}

/** The row of text tabs under the title of the assets screen and of its histories. */
export const AccountTabs = ({ labels, selected, onChange }: Props) => (
  <Tab
    value={selected}
    disabledSetIndexOnPress
    startsAtSelected
    onChange={(index) => index !== selected && onChange(index)}
    height={39}
    gap={18}
    edgeSpace={20}
    edgeAdaptive={false}
    shadowColor={colors.background}
    activeColor={colors.black}
    inactiveColor={colors.grey5}
    textStyle={styles.label}
  >
    {labels.map((label) => (label ? <Tab.Item key={label}>{label}</Tab.Item> : null))}
  </Tab>
)

const { colors, guide } = appTheme
const styles = StyleSheet.create({ label: { fontSize: guide.fontSize.M, lineHeight: 20 } })
