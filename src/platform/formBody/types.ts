/** A form as `fetch` takes it. */
export interface FormBody {
  body: BodyInit
  /** Absent where `fetch` names it by itself. */
  contentType?: string
}

export type ToFormBody = (form: FormData) => Promise<FormBody>
