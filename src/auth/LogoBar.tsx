import { StyleSheet, View } from 'react-native'
import { LoginImages } from '@/assets/img/LoginImages'
import { MyTitleBar } from '@/components/bars/MyTitleBar'
import { Image } from '@/components/pictures/Image'

/** The title bar of the pages that let somebody in. */
export const LogoBar = ({ back }: { back?: () => void }) => (
  <View>
    <MyTitleBar back={back} backgroundColor="transparent" />
    <Image source={LoginImages.logo} style={styles.logo} contentFit="contain" accessible={false} />
  </View>
)

const styles = StyleSheet.create({
  // The picture is blank behind the name; the margin brings what one sees of it to the middle.
  logo: { alignSelf: 'center', width: 150, height: 40, marginLeft: 15 },
})
