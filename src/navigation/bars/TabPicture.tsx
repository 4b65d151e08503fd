import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { tabBarImages as pictures } from '@/assets/img/tabBarImages'
import { Image } from '@/components/pictures/Image'

type Props = {
  name: 'logo' | 'market' | 'trade' | 'assets'
  isActive: boolean
  width?: number
  height: number
}

const Picture = memo(Image)

/** Both pictures stay mounted: to load the other one at each press would hold up the screen that opens. */
export const TabPicture = ({ name, isActive, height, width = height }: Props) => (
  <View style={{ width, height }}>
    <View style={[StyleSheet.absoluteFill, !isActive && styles.hidden]}>
      <Picture source={pictures[`${name}Active`]} style={StyleSheet.absoluteFill} />
    </View>
    <View style={[StyleSheet.absoluteFill, isActive && styles.hidden]}>
      <Picture source={pictures[`${name}Inactive`]} style={StyleSheet.absoluteFill} />
    </View>
  </View>
)

const styles = StyleSheet.create({ hidden: { opacity: 0 } })
