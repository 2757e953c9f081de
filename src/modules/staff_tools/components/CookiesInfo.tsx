import { useCallback, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { getAllCookies } from '@/data/http'
import { Loader } from '@/orlim/atoms/Loader'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { spacing } from '@/orlim/foundations/tokens'
import { useToast } from '@/orlim/organisms/ToastProvider'

import { ToolButton } from './ToolButton'

type CookieRecord = Awaited<ReturnType<typeof getAllCookies>>[string]

interface SessionRecords {
  session?: CookieRecord
  data?: CookieRecord
}

/** Whoever reads the value is signed in. Its length would tell something, too. */
const toMaskedText = (cookie?: CookieRecord) => cookie && JSON.stringify({ ...cookie, value: '••••••••' })

/** What the device's own cookie store holds of the session. */
export function CookiesInfo() {
  const showToast = useToast()
  const [records, setRecords] = useState<SessionRecords>()

  const read = useCallback(async () => {
    try {
      const { _quorvelle_session_v2: session, _quorvelle_data: data } = await getAllCookies()
      setRecords({ session, data })
    } catch (error) {
      showToast(error instanceof Error ? error.message : String(error), 'error')
      setRecords({})
    }
  }, [showToast])
  useEffect(() => void Promise.resolve().then(read), [read])

  const handleFetch = () => {
    setRecords(undefined)
    void read()
  }

  if (!records) return <Loader />
  return (
    <>
      <CookieText label="Quorvelle Session" cookie={records.session} />
      <CookieText label="Quorvelle Data" cookie={records.data} />
      <ToolButton title="Fetch cookies" onPress={handleFetch} />
    </>
  )
}

const CookieText = ({ label, cookie }: { label: string; cookie?: CookieRecord }) => (
  <View style={styles.cookie}>
    <TextComponent fontWeight="medium">{label}</TextComponent>
    <TextComponent fontSize="12" color="grey800">
      {toMaskedText(cookie)}
    </TextComponent>
  </View>
)

const styles = StyleSheet.create({ cookie: { gap: spacing['3xs'] } })
