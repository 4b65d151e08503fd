/*
 * Puts a labelled placeholder into a form while a loader's value is unknown. Without a loader, or
 * once the value is known, it renders nothing.
 */
import { observer } from 'mobx-react-lite'
import { WhenKnown } from '@/components/lists/WhenKnown'
import type { Loader } from '@/core/loading/Loader'
import { Field } from './Field'

type Props = { label: string; loader?: Pick<Loader<unknown>, 'isKnown' | 'hasFailed' | 'load'> }

/** Says what a form still waits for. */
export const Awaited = observer(({ label, loader }: Props) =>
  loader && !loader.isKnown ? (
    <Field label={label}>
      <WhenKnown loader={loader}>{null}</WhenKnown>
    </Field>
  ) : null,
)
