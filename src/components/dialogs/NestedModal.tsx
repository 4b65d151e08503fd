import { action, observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { createContext, useContext, useId, useLayoutEffect } from 'react'
import { Modal, type ModalProps } from 'react-native'
import { Portal, PortalHost } from '../sheets/Portal'

/** The open modals, the uppermost last. */
const open = observable.array<string>()
const Enclosing = createContext<string | undefined>(undefined)

const enter = action((id: string) => {
  open.push(id)
  return action(() => {
    open.remove(id)
  })
})

/** iOS shows no two sibling modals. This one is drawn inside the modal that is open below it, wherever it is declared. */
export const NestedModal = observer(({ visible, children, ...rest }: ModalProps) => {
  const id = useId()
  const enclosing = useContext(Enclosing)
  useLayoutEffect(() => (visible ? enter(id) : undefined), [visible, id])

  const place = open.indexOf(id)
  const below = place > 0 ? open[place - 1] : undefined
  const modal = (
    <Modal {...rest} visible={!!visible && place >= 0}>
      <Enclosing.Provider value={id}>
        {children}
        <PortalHost name={id} />
      </Enclosing.Provider>
    </Modal>
  )
  return below && below !== enclosing ? <Portal name={below}>{modal}</Portal> : modal
})
