/*
 * Lets the user pick one of the saved withdrawal addresses, starting from the one that the form
 * already holds. A tap on a row only marks it; the entry reaches the caller through onSelect when
 * the confirm button is pressed. The selection is kept as an id and looked up in the current
 * entries on each render, so it follows the list when that changes. The other button leads to the
 * page for adding an address.
 */
import { type ComponentProps, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { Address } from '@/account/user/answers'
import { AssetIcons } from '@/assets/AssetIcons'
import { Icons } from '@/assets/Icons'
import { WhenKnown } from '@/components/lists/WhenKnown'
import { DoubleTapShield } from '@/components/press/DoubleTapShield'
import { EvenText } from '@/components/text/EvenText'
import { FlatButton, SvgXml, Text, TouchableOpacity } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { navigator } from '@/navigation/route/navigator'
import { walletStyles } from '../walletStyles'

type Props = {
  /**
   * Taken from WhenKnown's own props, so the two types cannot drift apart; it is used only while
   * there are no entries.
   */
  loader: ComponentProps<typeof WhenKnown>['loader']
  entries: Address[]
  configName?: string
  /** What the form holds now. */
  address: string
  tag: string
  onSelect: (entry: Address) => void
}

/** An exchange gives many users one address; only the tag tells their entries apart. */
function entryInUse({ entries, address, tag }: Props) {
  // A single match is taken even if its tag differs from the form's. With two entries for the same
  // address and the tags 7 and 8, a form tag of 8 picks the second.
  const alike = entries.filter((entry) => entry.address === address)
  // An entry without a tag counts as an empty one and so matches an empty field. No match gives
  // undefined, and nothing is selected at first.
  return alike.length === 1 ? alike[0] : alike.find(({ withdrawTag = '' }) => withdrawTag === tag)
}

/** The saved addresses of one coin and chain. */
export function AddressModal(props: Props) {
  const { entries, configName, onSelect } = props
  const { t } = useTranslation()
  // Worked out only on the first render, so later changes to the form's address or to the list do
  // not override what the user has tapped.
  const [selectedId, setSelectedId] = useState(() => entryInUse(props)?.id)
  // If the selected entry disappears from the list, this becomes undefined and the confirm button
  // is disabled, so a deleted address cannot be handed on.
  const selected = entries.find(({ id }) => id === selectedId)
  return (
    <View style={walletStyles.fill}>
      {/* An entry that another device has deleted moves the others. */}
      <DoubleTapShield renewOn={entries.map(({ id }) => id).join()} />
      {entries.length ? (
        <ScrollView showsVerticalScrollIndicator={false}>
          {entries.map((entry) => (
            <TouchableOpacity
              key={entry.id}
              accessibilityRole="radio"
              aria-checked={entry === selected}
              style={[walletStyles.row, styles.entry, entry === selected && styles.selected]}
              onPress={() => setSelectedId(entry.id)}
            >
              <View style={styles.texts}>
                <Text>
                  {entry.remark} <Text style={styles.coin}>{configName}</Text>
                </Text>
                <EvenText style={walletStyles.caption}>{entry.address}</EvenText>
                {!!entry.withdrawTag && (
                  <Text
                    style={walletStyles.caption}
                  >{`${t('assets.withdraw.20')}: ${entry.withdrawTag}`}</Text>
                )}
              </View>
              {entry === selected && <SvgXml xml={Icons.tick_1_icon} width={18} />}
            </TouchableOpacity>
          ))}
        </ScrollView>
      ) : (
        <View style={styles.place}>
          <WhenKnown loader={props.loader}>
            <View style={styles.empty}>
              <SvgXml xml={AssetIcons.empty} width={45} />
              <Text style={walletStyles.label}>{t('assets.withdraw.18')}</Text>
            </View>
          </WhenKnown>
        </View>
      )}
      <View style={[walletStyles.row, styles.buttons]}>
        <FlatButton
          primary
          type="outline"
          title={t('assets.withdraw.16')}
          containerStyle={walletStyles.fill}
          onPress={() => navigator.navigate('addAddressPage')}
        />
        <FlatButton
          primary
          title={t('assets.withdraw.17')}
          containerStyle={walletStyles.fill}
          disabled={!selected}
          disabledColor={colors.grey6}
          onPress={() => selected && onSelect(selected)}
        />
      </View>
    </View>
  )
}

const { colors } = appTheme
const styles = StyleSheet.create({
  entry: { paddingVertical: 12, paddingHorizontal: 20 },
  selected: { backgroundColor: colors.grey2 },
  texts: { flex: 1, gap: 2 },
  coin: { fontSize: 12, color: colors.yellow },
  place: { flex: 1, overflow: 'hidden' },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 14 },
  buttons: { paddingTop: 10, paddingBottom: 24, paddingHorizontal: 20 },
})
