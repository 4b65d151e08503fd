/*
 * Draws the column titles of the user's bets from the same betColumns as the bet rows.
 */
import { ColumnTitles } from '../rounds/ColumnTitles'
import { betColumns } from './betColumns'

export const BinaryPositionColumns = () => <ColumnTitles columns={betColumns} />
