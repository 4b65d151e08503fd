import { Divider } from '@/components/pictures/Divider'
import { ColumnTitles } from '../rounds/ColumnTitles'
import { roundColumns } from './roundColumns'

export const OptionsRoundHeader = () => (
  <>
    <ColumnTitles columns={roundColumns} />
    <Divider />
  </>
)
