import { action, observable } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type Context, Fragment, type ReactNode, use, useId, useLayoutEffect } from 'react'

type Named = { name: string }

const contents = observable.map<string, Named & { node: ReactNode }>([], { deep: false })
const hosts = observable.map<string, Named>([], { deep: false })

const place = action(<Value,>(map: Map<string, Value>, id: string, value: Value) => {
  map.set(id, value)
})
const drop = action((map: Map<string, unknown>, id: string) => {
  map.delete(id)
})

const handedOn: Context<unknown>[] = []

/** Makes portals draw their children with the value that the context has where they are declared. */
export const handOn = <Value,>(context: Context<Value>) => {
  handedOn.push(context as Context<unknown>)
}

/** Draws its children in the host of that name, wherever on the screen that is. */
export function Portal({ name, children }: Named & { children: ReactNode }) {
  const id = useId()
  let node = children
  for (const Handed of handedOn) node = <Handed value={use(Handed)}>{node}</Handed>
  useLayoutEffect(() => place(contents, id, { name, node }))
  useLayoutEffect(() => () => drop(contents, id), [id])
  return null
}

/** Renders the portals with this name. If two pages have the same host, the newer one renders them. */
export const PortalHost = observer(({ name }: Named) => {
  const id = useId()
  useLayoutEffect(() => {
    place(hosts, id, { name })
    return () => drop(hosts, id)
  }, [id, name])

  const newest = [...hosts].filter(([, host]) => host.name === name).at(-1)
  if (newest?.[0] !== id) return null
  return [...contents]
    .filter(([, content]) => content.name === name)
    .map(([key, { node }]) => <Fragment key={key}>{node}</Fragment>)
})
