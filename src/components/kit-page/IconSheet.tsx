/*
 * Lays out the app's icons and pictures in titled tables, one cell per key. It has four sources:
 * SVG markup strings, drawing components in nested groups, the named icons of one component, and
 * bitmaps. Apart from the named icons, which have a fixed size, an entry gets a dotted path such
 * as `assets.color2.buy`, and that path finds its size in one shared table. An entry added to a
 * source therefore shows up by itself, at the size of its nearest listed group.
 */
import type { ReactNode } from 'react'
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native'
import { SvgXml } from 'react-native-svg'
import { AssetIcons } from '@/assets/AssetIcons'
import { DrawerIcons } from '@/assets/DrawerIcons'
import type { Drawing } from '@/assets/drawn/Drawing'
import { HomeIcons } from '@/assets/HomeIcons'
import { Icon, iconNames } from '@/assets/Icon'
import { Icons } from '@/assets/Icons'
import { DividerImages } from '@/assets/img/DividerImages'
import { HomeImages } from '@/assets/img/HomeImages'
import { LoginImages } from '@/assets/img/LoginImages'
import { tabBarImages } from '@/assets/img/tabBarImages'
import { ModalIcons } from '@/assets/ModalIcons'
import { ResultPictures } from '@/assets/ResultPictures'
import { SecurityIcons } from '@/assets/SecurityIcons'
import { SettingIcons } from '@/assets/SettingIcons'
import { Svgs } from '@/assets/Svgs'
import { TrendIcons } from '@/assets/TrendIcons'

/**
 * `newIcon` is itself a table of markup, not a string. Taking it out leaves a flat table in
 * `homeIcons`, and both parts then fit the type of `texts`.
 */
const { newIcon, ...homeIcons } = HomeIcons
/**
 * The keys are headings and also the first part of the path for the size lookup. Renaming one here
 * without renaming it in `sizes` makes its entries lose their listed sizes.
 */
const texts: Record<string, Record<string, string>> = {
  Icons,
  'HomeIcons.newIcon': newIcon,
  HomeIcons: homeIcons,
  DrawerIcons,
  SecurityIcons,
  SettingIcons,
  TrendIcons,
  ModalIcons,
  AssetIcons,
  ResultPictures,
}

/**
 * These names are path prefixes too: the sizes of `tabBarImages.logoActive` and its neighbours
 * depend on them.
 */
const bitmaps = { HomeImages, LoginImages, tabBarImages, DividerImages }

type Size = [width: number, height: number]
const square = (side: number): Size => [side, side]

/** The sizes that screens use. A key that isn't listed takes its group's size; markup keeps its own. */
const sizes: Record<string, Size> = {
  'Icons.back': square(12),
  'Icons.right': square(8),
  'Icons.transfer': square(12),
  'Icons.share': square(18),
  'Icons.yavro': [66, 33],
  'HomeIcons.notice': square(18),
  'HomeIcons.list': square(18),
  'HomeIcons.yavroWhiteIcon': [40, 20.9],
  'SettingIcons.support': square(18),
  address: square(16),
  'address.del': square(60),
  assets: square(18),
  'assets.success': square(12),
  'assets.fail': square(12),
  'assets.pending': square(12),
  'assets.color2': square(22),
  'assets.color2.buy': square(20),
  'assets.color2.withdraw': square(20),
  'assets.color2.transfer': square(19),
  'assets.color2.history': square(26),
  'assets.risk_gauge_container': square(61),
  'assets.risk_gauge_pin': [16, 14],
  'assets.change': square(9.18),
  'assets.buy_selected_icon': square(15),
  'assets.buy_unselected_icon': square(15),
  'assets.search': square(12),
  commodity: square(21),
  drawer: square(60),
  earn: square(30),
  'earn.earn': square(22),
  home: square(30),
  'home.comingSoon': square(60),
  'home.new.transfer': square(23),
  'home.new.history': square(26),
  other: square(12),
  'other.down': square(8),
  'other.close': square(16),
  'other.blueSelected': square(18),
  'other.dashboard': square(18),
  'other.emptyBox': square(71),
  'other.sortDown': square(17),
  'other.notice': square(60),
  product: square(16),
  'product.vector': square(7),
  'rewards.banner': [250, 182.5],
  'rewards.checkIn': [158, 173],
  'rewards.getBonus': square(67),
  security: square(18),
  'security.verified': square(21),
  'sheet.sidebar': square(15),
  'sheet.orderbook': square(23),
  'sheet.wallet': square(20),
  'sheet.chart': square(13),
  tabbar: square(24),
  HomeImages: square(60),
  LoginImages: square(28),
  'LoginImages.logo': [150, 40],
  'LoginImages.visibleOn': square(18),
  'LoginImages.visibleOff': square(18),
  tabBarImages: square(24),
  'tabBarImages.logoActive': [40, 20],
  'tabBarImages.logoInactive': [40, 20],
  DividerImages: [160, 2],
}

/**
 * Looks up the full path first, then drops the last part and tries again. `assets.color2.buy` is
 * listed and gives 20 by 20; an unlisted `assets.color2.x` falls back to `assets.color2` with 22;
 * `assets.x` falls back to `assets` with 18. When no dot is left, as with `Icons`, which has no
 * entry of its own, the result is an empty object. Spreading that changes nothing, so the defaults
 * set before it remain.
 */
function sizeOf(path: string): Partial<{ width: number; height: number }> {
  const size = sizes[path]
  if (size) return { width: size[0], height: size[1] }
  const dot = path.lastIndexOf('.')
  return dot < 0 ? {} : sizeOf(path.slice(0, dot))
}

/**
 * A tree of any depth whose leaves are drawing components.
 */
type Group = { [key: string]: Drawing | Group }

/**
 * Flattens the tree into pairs of path and component, depth first and in key order. The group
 * `assets` with `color2: { buy }` gives `assets.color2.buy`. The caller passes the group's title
 * as the start of the path, because the size lookup needs it, and cuts it off again for the label.
 */
function drawings(group: Group, path: string): [string, Drawing][] {
  return Object.entries(group).flatMap(([key, entry]): [string, Drawing][] => {
    const name = path ? `${path}.${key}` : key
    // Being a function is what marks a leaf. Anything else is walked as a group, so a drawing
    // wrapped in `memo`, which returns an object, would be taken apart instead of drawn.
    return typeof entry === 'function' ? [[name, entry]] : drawings(entry, name)
  })
}

function Cell({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={styles.cell}>
      <View style={styles.picture}>{children}</View>
      <Text style={styles.name}>{name}</Text>
    </View>
  )
}

function Table({ title, children }: { title: string; children: ReactNode }) {
  return (
    <>
      <Text style={styles.title}>{title}</Text>
      <View style={styles.table}>{children}</View>
    </>
  )
}

/**
 * Passed as the fill or colour, as a screen would do it. Drawings that set their own colours don't
 * show it.
 */
const callerColor = '#aaa'

/** Every icon and picture under its key, on the app's background, at the size that screens draw. */
export function IconSheet() {
  // In each cell the size is spread last, so a listed size wins over what stands before it. A
  // drawing component starts at 16 by 16 and keeps that when the lookup finds nothing, while
  // markup gets no size at all then.
  return (
    <ScrollView style={styles.sheet}>
      {Object.entries(texts).map(([title, table]) => (
        <Table key={title} title={title}>
          {Object.entries(table).map(([key, xml]) => (
            <Cell key={key} name={key}>
              <SvgXml xml={xml} fill={callerColor} {...sizeOf(`${title}.${key}`)} />
            </Cell>
          ))}
        </Table>
      ))}
      {Object.entries(Svgs).map(([title, group]) => (
        <Table key={title} title={`Svgs.${title}`}>
          {drawings(group, title).map(([path, Drawn]) => (
            <Cell key={path} name={path.slice(title.length + 1)}>
              <Drawn width={16} height={16} fill={callerColor} {...sizeOf(path)} />
            </Cell>
          ))}
        </Table>
      ))}
      <Table title="Icon">
        {iconNames.map((name) => (
          <Cell key={name} name={name}>
            <Icon name={name} size={20} color={callerColor} />
          </Cell>
        ))}
      </Table>
      {Object.entries(bitmaps).map(([title, table]) => (
        <Table key={title} title={title}>
          {Object.entries(table).map(([key, source]) => (
            <Cell key={key} name={key}>
              <Image source={source} style={sizeOf(`${title}.${key}`)} />
            </Cell>
          ))}
        </Table>
      ))}
    </ScrollView>
  )
}

/**
 * The widest listed picture, at 250, fits within the cell's `maxWidth`. The minimum height of 36
 * centres small icons in equal boxes, so their names line up along a row.
 */
const styles = StyleSheet.create({
  sheet: { backgroundColor: '#121212', padding: 10 },
  title: { color: '#eee', fontSize: 16, marginTop: 20, marginBottom: 8 },
  table: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  cell: { minWidth: 68, maxWidth: 350, alignItems: 'center' },
  picture: { minHeight: 36, justifyContent: 'center' },
  name: { color: '#888', fontSize: 9, marginTop: 2 },
})
