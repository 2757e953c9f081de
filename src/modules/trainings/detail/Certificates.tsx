/*
 * Lists the certificates of a course, followed by the uploads that the upload store gives for it,
 * with the upload control below. Strings in the joined list stand for uploads and become busy rows
 * without a file to open; the other items become rows that open their file. Being an observer, the
 * list renders again when observable data read here changes.
 */
import { observer } from 'mobx-react-lite'
import { View } from 'react-native'

import { useTranslation } from '@/core/i18n'
import { ListCard } from '@/orlim/atoms/ListCard'
import { TextComponent } from '@/orlim/atoms/TextComponent'
import { ListRow } from '@/orlim/molecules/ListRow'

import { borderedCard } from '../components/borderedCard'
import { FileRow } from '../components/FileRow'
import { Heading } from '../components/Heading'
import { certificateUploads } from '../records/certificateUploads'
import type { TrainingFile } from '../records/files'
import { blockStyle } from './blockStyle'
import { UploadCertificate } from './UploadCertificate'

interface CertificatesProps {
  /**
   * Also given to the upload store and to the upload control, so that all three work from the same
   * list.
   */
  certificates: readonly TrainingFile[]
  trainingId: number
}

/** What somebody has to show for the course, and where to add to it. */
export const Certificates = observer(function Certificates({ certificates, trainingId }: CertificatesProps) {
  const { t } = useTranslation()
  return (
    <View style={blockStyle}>
      <View>
        <Heading>{t('screens.training_detail.course_certificates')}</Heading>
        <TextComponent fontSize="16">
          {t('screens.training_detail.course_certificates_description')}
        </TextComponent>
      </View>
      <ListCard
        items={[...certificates, ...certificateUploads().to(trainingId, certificates)]}
        contentStyle={borderedCard.outline}
        renderItem={({ item }) =>
          typeof item === 'string' ? (
            <ListRow isBusy title={t('screens.training_detail.upload_certificate.uploading')} />
          ) : (
            <FileRow file={item} />
          )
        }
      />
      <UploadCertificate trainingId={trainingId} known={certificates} />
    </View>
  )
})
