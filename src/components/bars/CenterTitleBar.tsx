import { MyTitleBar } from './MyTitleBar'

/** The title bar of the web pages and of the referral and reward screens. */
export const CenterTitleBar = ({ title, back }: { title: string; back?: () => void }) => (
  <MyTitleBar title={title} back={back} />
)
