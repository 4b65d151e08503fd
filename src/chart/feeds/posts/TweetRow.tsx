/*
 * Makes a post pressable and puts a divider above it unless it is the first.
 */
import { memo } from 'react'
import type { Tweet } from '@/account/content/answers'
import { Divider } from '@/components/pictures/Divider'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Post } from './Post'

type Props = { data: Tweet; index: number; onPress: (post: Tweet) => void }

/** Shows and hands on the post without its links. */
export const TweetRow = memo(({ data, index, onPress }: Props) => {
  const post = { ...data, text: data.text.replace(/http.*/g, '') }
  return (
    <TouchableOpacity onPress={() => onPress(post)}>
      {index > 0 && <Divider />}
      <Post post={post} />
    </TouchableOpacity>
  )
})
