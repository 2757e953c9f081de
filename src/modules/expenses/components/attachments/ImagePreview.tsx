import { StyleSheet, View } from 'react-native'

import type { Attachment } from '@/data/stores/files'
import { Image } from '@/orlim/atoms/Image'
import { borderRadius, colors, dimensions } from '@/orlim/foundations/classicTheme'
import { DocumentIcon } from '@/orlim/organisms/filePreview/DocumentIcon'

/** A file in small: the picture itself, or a sheet that tells its kind. Without a file it is a PDF to be. */
export const ImagePreview = ({ file }: { file?: Attachment }) => (
  <View style={styles.frame}>
    {file?.isImage ? (
      <Image source={file.resource} contentFit="cover" style={StyleSheet.absoluteFill} />
    ) : (
      <DocumentIcon contentType={file ? file.type : 'application/pdf'} />
    )}
  </View>
)

const styles = StyleSheet.create({
  frame: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    width: dimensions.s48,
    height: dimensions.s48,
    borderRadius: borderRadius.abs08,
    backgroundColor: colors.grey200,
  },
})
