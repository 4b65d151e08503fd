import { createElement } from 'react'
import { Icon } from '@/assets/Icon'
import { toastWithIcon } from './toastWithIcon'

const renderLeadingIcon = () =>
  createElement(Icon, { name: 'fa-light fa-circle-check', color: '#EEEEEE', size: 20 })

/** Says, under a check mark, that what the user asked for has gone through. */
export const toastDone = (text: string) => toastWithIcon(text, { renderLeadingIcon })
