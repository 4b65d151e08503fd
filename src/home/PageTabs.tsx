import { StyleSheet } from 'react-native'
import { Tab } from '@/components/bars/Tab'
import { Divider } from '@/components/pictures/Divider'
import { appTheme } from '@/core/theme/appTheme'

type Props = { labels: string[]; selected: number; onChange: (index: number) => void }

/** The large tabs of the reward hub and of the referral dashboard, over their line. */
export const PageTabs = ({ labels, selected, onChange }: Props) => (
  <>
    <Tab
      value={selected}
      height={40}
      activeColor={colors.black}
      edgeSpace={20}
      edgeAdaptive={false}
      shadowColor={colors.background}
      textStyle={styles.label}
      onChange={onChange}
    >
      {labels.map((label) => (
        <Tab.Item key={label}>{label}</Tab.Item>
      ))}
    </Tab>
    <Divider />
  </>
)

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  label: { fontSize: guide.fontSize.L, lineHeight: 19 },
})
