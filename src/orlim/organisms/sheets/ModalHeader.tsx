import { createContext, useContext } from 'react'
import { StyleSheet, View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { Button } from '@/orlim/atoms/Button'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { type ColorName, dimensions } from '@/orlim/foundations/classicTheme'

interface ModalHeaderProps {
  title?: string
  textColor: ColorName
  backgroundColor: string
  corners: number
  /** For buttons on a dark sheet. */
  isDark: boolean
  onGoBack?: () => void
  onClose?: () => void
}

/** The panel draws its handle by itself, so the header gets its properties this way and is never built anew. */
export const ModalHeaderContext = createContext<ModalHeaderProps>({
  textColor: 'grey1000',
  backgroundColor: 'transparent',
  corners: 0,
  isDark: false,
})

/** The handle of a modal: the sheet is dragged by it. */
export function ModalHeader() {
  const { t } = useTranslation()
  const { title, textColor, backgroundColor, corners, isDark, onGoBack, onClose } =
    useContext(ModalHeaderContext)
  const button = { variant: 'transparent', size: '400', isDark } as const
  return (
    <View
      style={[styles.row, { backgroundColor, borderTopLeftRadius: corners, borderTopRightRadius: corners }]}
    >
      <View style={styles.side}>
        {onGoBack && (
          <Button
            {...button}
            icon="arrow-left"
            accessibilityLabel={t('screens.documents.edit.back')}
            onPress={onGoBack}
          />
        )}
      </View>
      <TextComponent
        accessibilityRole={title ? 'header' : undefined}
        fontSize="16"
        fontWeight="semibold"
        color={textColor}
        textAlign="center"
        numberOfLines={1}
        style={styles.title}
      >
        {title}
      </TextComponent>
      <View style={styles.side}>
        {onClose && (
          <Button {...button} icon="cross" accessibilityLabel={t('common.close')} onPress={onClose} />
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  // Both sides always take their room, so that the title stands in the middle.
  side: { alignItems: 'center', justifyContent: 'center', width: dimensions.s56, height: dimensions.s56 },
  title: { flex: 1 },
})
