/*
 * Renders any of the three referral lists as a paged table. The name selects the column heads from
 * referralLists, while the rows arrive with their cells already formatted, so the two are matched
 * by column position alone. The chips above the heads switch between two of the lists, and the
 * team list has a button in its rows that hands the member to the parent.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { TeamMember } from '@/account/referralAnswers'
import { Icons } from '@/assets/Icons'
import { PagedListView } from '@/components/lists/PagedListView'
import { Divider } from '@/components/pictures/Divider'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { SvgXml } from '@/components/pictures/SvgXml'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { touchTarget } from '@/components/press/touchTarget'
import { Text } from '@/components/text/Text'
import type { PagedList } from '@/core/lists/PagedList'
import { appTheme } from '@/core/theme/appTheme'
import { ListChips } from './ListChips'
import { type ListName, type ReferralRow, referralLists } from './referralLists'

type Props = {
  /**
   * Has to belong to the same list as the rows, since the heads are looked up by it.
   */
  name: ListName
  list: PagedList<ReferralRow>
  rows: readonly ReferralRow[]
  onChangeList: (name: ListName) => void
  /**
   * Reached only from rows that carry a member; in referralLists those are the team's.
   */
  onUpgrade: (member: TeamMember) => void
}

/** The referred users, the commissions or the team, under the heads of their columns. */
export function ReferralList({ name, list, rows, onChangeList, onUpgrade }: Props) {
  const { t } = useTranslation()
  const { heads } = referralLists[name]
  const isTeam = name === 'team'
  // The first column keeps the default alignment, the last goes right and those between are
  // centred. With the three heads of the commissions, columns 0, 1 and 2 become default, centre
  // and right; with the two of the referred users, column 1 is already the last and goes right.
  // The team's columns all keep the default, as its cells may have two lines.
  const alignOf = (column: number) => {
    if (isTeam || column === 0) return undefined
    return column === heads.length - 1 ? styles.right : styles.centre
  }

  const header = (
    <>
      {!isTeam && <ListChips selected={name} onChange={onChangeList} />}
      <View style={styles.row}>
        {heads.map((head, column) => (
          <Text key={head} style={[styles.column, styles.second, alignOf(column)]}>
            {t(head)}
          </Text>
        ))}
      </View>
      <Divider />
    </>
  )
  // A row must not have more cells than there are heads, because the heads serve as the React keys
  // of the cells. The second text is tested with "!!" so that an empty one draws nothing; a bare
  // empty string outside a Text is not a valid child in React Native. The button is positioned
  // absolutely and so takes no width from the columns.
  const drawRow = ({ cells, member }: ReferralRow) => (
    <View style={styles.row}>
      {cells.map(([main, second], column) => (
        <View key={heads[column]} style={styles.column}>
          <Text style={[styles.main, alignOf(column)]} numberOfLines={1}>
            {main}
          </Text>
          {!!second && <Text style={styles.second}>{second}</Text>}
        </View>
      ))}
      {member && (
        <TouchableOpacity
          style={styles.more}
          accessibilityLabel={`${t('refer.upgrade.title')} ${member.username}`}
          hitSlop={touchTarget(40)}
          onPress={() => onUpgrade(member)}
        >
          <SvgXml xml={Icons.threedot} width={20} />
        </TouchableOpacity>
      )}
    </View>
  )
  return (
    <PagedListView
      list={list}
      data={rows}
      canRefresh={false}
      keyExtractor={({ key }) => key}
      renderItem={({ item }) => drawRow(item)}
      ListHeaderComponent={header}
      empty={<EmptyBox />}
    />
  )
}

const { colors } = appTheme
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 40,
    paddingVertical: 8,
    paddingHorizontal: 20,
  },
  column: { flex: 1 },
  centre: { textAlign: 'center' },
  right: { textAlign: 'right' },
  main: { fontVariant: ['tabular-nums'] },
  second: { fontSize: 13, color: colors.grey5 },
  more: { position: 'absolute', right: 10, padding: 10 },
})
