import { observer } from 'mobx-react-lite'
import { View, type ViewProps } from 'react-native'
import { PortalHost } from './Portal'
import { SheetStore } from './SheetStore'

/** The root of a page: on top of the page it draws the sheets that are declared inside. */
export const ViewWrapper = observer(({ children, ...rest }: ViewProps) => (
  <View {...rest}>
    {children}
    {SheetStore.getAnchor().map((name) => (
      <PortalHost key={name} name={name} />
    ))}
  </View>
))
