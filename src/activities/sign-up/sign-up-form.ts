import { onMounted, reactive, ref, watch } from 'vue'
import { useAccountMobile } from '@/frame/form/account-mobile'
import { AppCall } from '@/frame/host'
import { lookUpPosition } from '@/frame/places'
import { read } from '@/frame/server'

export interface Identity {
  username: string
  mobile: string
}

const fields = ['username', 'mobile'] as const

/** What every campaign's form keeps. `touched` is what the reader has entered. */
export const emptySignUp = () => ({
  username: '',
  mobile: '',
  touched: { username: false, mobile: false },
  agreed: true,
})

interface KeptSignUp {
  form: ReturnType<typeof emptySignUp>
  discard: () => void
}

interface Options {
  beginsWithAccount?: boolean
  /** What the identity of the last sign-up may fill in. */
  prefilled?: readonly (keyof Identity)[]
}

/** What all campaign forms share: name and number with the host's memory of them, and the SMS code. */
export function useSignUpForm({ form, discard }: KeptSignUp, { beginsWithAccount, prefilled = fields }: Options = {}) {
  const empty: Identity = { username: '', mobile: '' }
  const { touched } = form

  /** The identity of the last sign-up, as the host has it. */
  const stored = ref(empty)
  fields.forEach(field =>
    watch(
      () => form[field],
      () => (touched[field] = true),
      { flush: 'sync' },
    ),
  )

  const accountMobile = ref('')
  if (beginsWithAccount) {
    useAccountMobile(mobile => {
      accountMobile.value = mobile
      if (form.mobile && touched.mobile) return
      form.mobile = mobile
      touched.mobile = false
    })
  }

  onMounted(() =>
    AppCall.getQueryInfo(answer => {
      const { realName, username, mobile } = read.record(answer)
      stored.value = { username: read.text(realName) || read.text(username), mobile: read.text(mobile) }
      for (const field of prefilled.filter(field => !form[field] && !touched[field])) {
        form[field] = stored.value[field]
        touched[field] = false
      }
    }),
  )

  const signUp = reactive({
    stored,
    accountMobile,
    code: '',

    /** The number came from the account or the host, and the reader has left it alone. */
    hasKnownMobile: () =>
      Boolean(form.mobile) && !touched.mobile && [accountMobile.value, stored.value.mobile].includes(form.mobile),

    /** Hands the identity to the host for the next campaign. What this form doesn't ask for stays as it was. */
    remember: () =>
      AppCall.saveQueryInfo({
        mobile: form.mobile || stored.value.mobile,
        realName: form.username || stored.value.username,
      }),

    /** Once it was sent. `more` is what the form's other fields begin with. */
    clear(more = {}) {
      Object.assign(form, empty, more)
      signUp.code = ''
      discard()
    },
  })
  return signUp
}

/** The reader's province and city, or nothing when the position can't be had. */
export async function locateReader() {
  try {
    const { province, provinces, city } = await lookUpPosition()
    return city ? { provinceName: read.text(province || provinces), cityName: city } : undefined
  } catch {
    return undefined
  }
}
