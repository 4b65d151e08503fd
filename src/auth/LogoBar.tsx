import { StyleSheet, View } from 'react-native'
import { LoginImages } from '@/assets/img/LoginImages'
import { MyTitleBar } from '@/components/bars/MyTitleBar'
import { Image } from '@/components/pictures/Image'

/** The title bar of the sign-in and registration pages. */
export const LogoBar = ({ back }: { back?: () => void }) => (
  <View>
    <MyTitleBar back={back} backgroundColor="transparent" />
    <Image source={LoginImages.logo} style={styles.logo} contentFit="contain" accessible={false} />
  </View>
)

const styles = StyleSheet.create({
  // The image has blank space after the name; the margin centres its visible part.
  logo: { alignSelf: 'center', width: 150, height: 40, marginLeft: 15 },
})
