/*
 * Shows one file over a dimmed screen, with buttons to close it, save it or remove it. The route's
 * parameters name the file, a hook brings it onto the device, and the content is drawn once an
 * address is there and no removal is running. Until then there is a loader, or a notice with a
 * retry if fetching failed.
 */
import { useEffect } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { demoState } from '@/core/config'
import { useNavigationStatusBar, useSingleRun } from '@/core/hooks'
import { useTranslation } from '@/core/i18n'
import { ROUTES, useLeaveScreen, useScreenParams, useStackNavigation } from '@/core/navigation'
import { Button } from '@/orlim/atoms/Button'
import { Loader } from '@/orlim/atoms/Loader'
import { spacing } from '@/orlim/foundations/tokens'
import { useActionSheet } from '@/orlim/organisms/ActionSheetProvider'
import { NoPreviewAvailable } from '@/orlim/organisms/filePreview/NoPreviewAvailable'
import { useToast } from '@/orlim/organisms/ToastProvider'
import { useShieldAround } from '@/orlim/stores/secondTapStore'
import { useEffectEvent } from '@/platform/useEffectEvent'

import { PreviewContent } from './PreviewContent'
import { useLocalFile } from './useLocalFile'
import { saveElsewhere } from './saveElsewhere'

/** A file over the whole screen, while the screen that it belongs to shines through. */
export default function PreviewModal() {
  const { t } = useTranslation()
  const { top } = useSafeAreaInsets()
  const navigation = useStackNavigation()
  const showActionSheet = useActionSheet()
  const showToast = useToast()
  const params = useScreenParams(ROUTES.previewModal)
  const { type, onDelete, onClose } = params
  const { uri, hasFailed, retry } = useLocalFile(params)
  const { isBusy, run } = useSingleRun()
  // A running removal counts as not ready, so the file and its menu give way to the loader and
  // can't be used meanwhile.
  const isReady = uri !== undefined && !isBusy

  useNavigationStatusBar({ barStyle: 'light-content' })
  useShieldAround()
  // Has only a cleanup: the light bar suits the dark backdrop and must go back to dark when the
  // screen unmounts. In the demo it is left alone.
  useEffect(
    () => () => {
      if (!demoState.enabled) StatusBar.setBarStyle('dark-content')
    },
    [],
  )

  // However it is closed, by the device's back button too.
  const tellClosing = useEffectEvent(() => onClose?.())
  // The returned function removes the listener. The callback always reaches the latest onClose
  // without subscribing anew.
  useEffect(() => navigation.addListener('beforeRemove', () => tellClosing()), [navigation])
  const close = useLeaveScreen()
  const tellFailure = () => showToast(t('common.error'), 'error')
  // Closes only after the deletion has succeeded. On failure a toast is shown and the file stays
  // open.
  const remove = (deleteFile: () => Promise<unknown>) =>
    run(() => deleteFile().then(close).catch(tellFailure))
  const handleActions = () =>
    showActionSheet({
      options: [
        {
          label: t('preview_modal.actions.save_file'),
          onPress: () => void (uri && saveElsewhere(uri).catch(tellFailure)),
        },
        ...(onDelete
          ? [
              {
                label: t('preview_modal.actions.remove_file'),
                isDestructive: true,
                // The callback is handed over here, where it is known to exist.
                onPress: () => void remove(onDelete),
              },
            ]
          : []),
        { label: t('preview_modal.actions.cancel') },
      ],
    })

  return (
    <View style={styles.screen}>
      {isReady && <PreviewContent uri={uri} type={type} top={top + HEADER_HEIGHT} />}
      {!isReady && (hasFailed ? <NoPreviewAvailable isDark onRetry={retry} /> : <Loader />)}
      <View style={[styles.buttons, { top: top + spacing.xs }]}>
        {isReady && <Button icon="three-dots" size="400" isDark onPress={handleActions} />}
        <Button icon="cross" size="400" isDark onPress={close} />
      </View>
    </View>
  )
}

/**
 * Added to the safe area's inset: with an inset of 47, pages begin at 103. It may stand below the
 * component, as it is read only when that renders.
 */
const HEADER_HEIGHT = 56

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.92)' },
  buttons: { position: 'absolute', right: spacing.md, flexDirection: 'row', gap: spacing.md },
})
