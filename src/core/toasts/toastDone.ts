/*
 * Passes a check mark to toastWithIcon as the toast's leading icon.
 */
import { createElement } from 'react'
import { Icon } from '@/assets/Icon'
import { toastWithIcon } from './toastWithIcon'

/**
 * createElement stands in for JSX, which a .ts file can't contain.
 */
const renderLeadingIcon = () =>
  createElement(Icon, { name: 'fa-light fa-circle-check', color: '#EEEEEE', size: 20 })

/** A success toast with a check mark. */
export const toastDone = (text: string, act?: string) => toastWithIcon(text, { renderLeadingIcon }, act)
