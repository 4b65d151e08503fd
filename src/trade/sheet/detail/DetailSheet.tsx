/*
 * Lays out a detail page from plain data: a header, a row of badges, scrolling sections of lines
 * and a footer of buttons. It holds no state, so the caller changes the page by passing new props.
 * Labels and titles also serve as React keys, and the button titles decide when the footer briefly
 * stops taking presses.
 */
import { observer } from 'mobx-react-lite'
import { type ComponentProps, Fragment } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { DoubleTapShield } from '@/components/press/DoubleTapShield'
import { FlatButton } from '@/components/press/FlatButton'
import { appTheme } from '@/core/theme/appTheme'
import { DemoBadge } from '../../demo/DemoBadge'
import { popupWindow } from '../../shared/popupWindow'
import { SideTag } from '../../shared/SideTag'
import { SheetHeader } from '../../shared/sheet/SheetHeader'
import { Tag } from '../../shared/Tag'
import { DetailLine, type Line } from './DetailLine'

const { colors } = appTheme

export type DetailSheetProps = {
  title?: string
  /** Include the separator, as in "| Margin Position". */
  subTitle?: string
  /**
   * The header draws its cross even without this, and pressing it then does nothing.
   */
  onClose?: () => void
  /**
   * A false `isBuy` draws the sell tag and only undefined leaves it out. An empty `types` or
   * `status` draws nothing.
   */
  badge?: { isBuy?: boolean; types?: string; status?: string | false }
  /**
   * Labels must be unique within a section, and the first label of each section unique among the
   * sections. An empty section falls back to its index as key.
   */
  sections?: Line[][]
  /**
   * Titles must be unique. A button's own props are applied last, so they can override the shared
   * size and styles. Going from "Margin,TP/SL,Close" to "TP/SL,Close" renews the shield, and so
   * does renaming a button.
   */
  btns?: (ComponentProps<typeof FlatButton> & { title: string })[]
}

/** The layout of every detail page in the positions sheet. It fills its parent. */
export const DetailSheet = observer((props: DetailSheetProps) => {
  // The empty default title matters: `SheetHeader` drops the subtitle along with an undefined
  // title.
  const { title = '', subTitle, onClose, badge = {}, sections = [], btns = [] } = props
  return (
    <View style={styles.sheet}>
      <SheetHeader title={title} subTitle={subTitle} onClose={() => onClose?.()} />
      <ScrollView contentContainerStyle={styles.body}>
        <View style={styles.badges}>
          {badge.isBuy !== undefined && <SideTag isBuy={badge.isBuy} />}
          {badge.types ? <Tag text={badge.types} color={colors.grey7} /> : null}
          {badge.status ? <Tag text={badge.status} /> : null}
          <DemoBadge />
        </View>
        {sections.map((lines, index) => (
          <Fragment key={lines[0]?.label ?? index}>
            {index > 0 && <View style={styles.divider} />}
            {lines.map((line) => (
              <DetailLine key={line.label} {...line} />
            ))}
          </Fragment>
        ))}
      </ScrollView>
      <View style={styles.footer}>
        {btns.map((button) => (
          <FlatButton
            key={button.title}
            small
            containerStyle={styles.button}
            titleStyle={styles.label}
            {...button}
          />
        ))}
        {/* The list may take a button away: the next one would move under the finger. */}
        <DoubleTapShield renewOn={btns.map(({ title }) => title).join()} />
      </View>
    </View>
  )
})

/**
 * The badge row has a fixed height, so the sections start at the same place whether or not there
 * are badges.
 */
const styles = StyleSheet.create({
  sheet: { flex: 1 },
  body: { paddingTop: 14, paddingHorizontal: popupWindow.gutter },
  badges: { flexDirection: 'row', gap: 5, height: 18, marginBottom: 7 },
  divider: { height: 1, marginVertical: 7, backgroundColor: colors.grey4 },
  footer: { flexDirection: 'row', gap: 10, padding: popupWindow.gutter },
  button: { flex: 1 },
  label: { fontWeight: '500' },
})
