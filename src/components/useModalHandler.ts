import { useState } from 'react'

/** Keeps at most one of a screen's modals open. With `isRestricted`, only those of the list can open. */
export function useModalHandler<Name extends string>(names: readonly Name[] = [], isRestricted = false) {
  const [showedModalName, setShowedModalName] = useState<Name>()
  const hideModal = () => setShowedModalName(undefined)

  const showModalWithName = (name?: Name | null) => {
    if (!name) hideModal()
    else if (!isRestricted || names.includes(name)) setShowedModalName(name)
  }
  return { showedModalName, showModalWithName, hideModal }
}
