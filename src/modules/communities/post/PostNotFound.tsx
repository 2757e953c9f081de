/*
 * Shows a picture and a sentence in place of a post; PostShow picks it when there is neither a
 * post nor a failure.
 */
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { dimensions } from '@/orlim/foundations/classicTheme'
import { File } from '@/orlim/illustrations/File'

export function PostNotFound() {
  const { t } = useTranslation()
  return (
    <View style={styles.container}>
      <File />
      <TextComponent fontSize="20" fontWeight="medium" textAlign="center">
        {t('screens.home.communities.post.not_found')}
      </TextComponent>
    </View>
  )
}

/**
 * flexGrow takes the height that is left over, and without that height justifyContent would have
 * no room to centre in.
 */
const styles = StyleSheet.create({
  container: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: dimensions.s16,
    padding: dimensions.s16,
  },
})
