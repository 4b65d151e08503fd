/*
 * Draws a post for the list and, with isWhole, without limits on the lines. Avatar and Picture
 * each track their own loading: a failed avatar gives way to the bundled profile picture, while a
 * failed picture disappears. Both get their addresses through secure, which also turns a missing
 * address into an empty one that they or Post can test for.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { Image as PlatformImage, StyleSheet, View } from 'react-native'
import type { Tweet } from '@/account/content/answers'
import { HomeImages } from '@/assets/img/HomeImages'
import { Image } from '@/components/pictures/Image'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { TimeZone } from '@/core/time/TimeZone'

const secure = (address = '') => address.replace('http:', 'https:')

function Avatar({ uri }: { uri: string }) {
  // An empty address counts as failed from the start, so the profile picture shows without waiting
  // for an error.
  const [hasFailed, setHasFailed] = useState(!uri)
  return (
    <Image
      source={hasFailed ? HomeImages.profile : { uri }}
      size={36}
      contentFit="fill"
      style={styles.avatar}
      onError={() => setHasFailed(true)}
    />
  )
}

/** Takes no space until its size is known, or if it fails to load. */
function Picture({ uri }: { uri: string }) {
  // Zero stands for a size that is unknown or a picture that failed, and nothing is drawn for it.
  const [aspectRatio, setAspectRatio] = useState(0)
  useEffect(() => {
    // A picture of 300 by 200 gives 1.5. A height of zero gives 0 rather than a division by zero,
    // and a failed measurement leaves the ratio as it was.
    PlatformImage.getSize(
      uri,
      (width, height) => setAspectRatio(height && width / height),
      () => {},
    )
  }, [uri])
  if (!aspectRatio) return null
  return (
    <Image source={{ uri }} style={[styles.picture, { aspectRatio }]} onError={() => setAspectRatio(0)} />
  )
}

/** A post: its author, time, text and picture. In a list its texts are cut short. */
export const Post = observer(({ post, isWhole = false }: { post: Tweet; isWhole?: boolean }) => {
  // Empty when the post has no attachment. The address is also the key of Picture, so another
  // address starts with fresh state and not with the ratio of the picture before.
  const picture = secure(post.attachments?.image_url)
  return (
    <View style={styles.post}>
      <View style={styles.author}>
        <Avatar uri={secure(post.profile_image_url)} />
        <View style={styles.names}>
          <Text style={styles.name} numberOfLines={isWhole ? undefined : 3}>
            {post.username}
          </Text>
          <Text style={styles.time}>{TimeZone.formatTime(new Date(post.created_at).getTime())}</Text>
        </View>
      </View>
      <Text style={styles.text} numberOfLines={isWhole ? undefined : 5}>
        {post.text}
      </Text>
      {!!picture && <Picture key={picture} uri={picture} />}
    </View>
  )
})

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  post: { paddingHorizontal: 20, paddingVertical: 14 },
  author: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  avatar: { borderRadius: 18 },
  names: { flex: 1, gap: 2 },
  name: { fontWeight: '500' },
  time: { fontSize: guide.fontSize.XS10, color: colors.grey5 },
  text: { marginTop: 10, lineHeight: 20 },
  picture: { width: '100%', marginTop: 15, borderRadius: 8 },
})
