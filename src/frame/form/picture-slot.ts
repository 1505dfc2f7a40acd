import { computed, ref, shallowRef, type Ref } from 'vue'
import { useLoadingToast } from '../page/loading-toast'
import { onPageLeft } from '../page/page-life'
import { dataUrlOf, usePicturePicker, type PickedPicture, type PickerOptions } from '../page/picture-picker'
import { uploadImage, type UploadPurpose } from '../pictures/upload'

export type FailedStep = 'reading' | 'upload'

interface Options extends PickerOptions {
  purpose: UploadPurpose
  quality?: number
  clearsOnPick?: boolean
  fail: (step: FailedStep) => void
  onEmptyPick?: () => void
}

/** One picture of a form. Once no upload runs, `shown` is always the picture that `address` holds. */
export function usePictureSlot(
  address: Ref<string>,
  { purpose, quality, clearsOnPick, fail, onEmptyPick, ...picker }: Options,
) {
  const pick = usePicturePicker(picker)
  const whileLoading = useLoadingToast()
  /** The newest pick, while it is on its way. Any other pick is dropped. */
  const pending = shallowRef<PickedPicture>()
  const preview = ref('')
  /** The local copy of the last upload, which needn't be fetched again. */
  const stored = ref({ address: '', dataUrl: '' })

  const shown = computed(
    () => preview.value || (stored.value.address === address.value ? stored.value.dataUrl : address.value),
  )

  function setPending(picture?: PickedPicture) {
    pending.value = picture
    preview.value = ''
  }
  onPageLeft(() => setPending())

  async function store(picture: PickedPicture) {
    const isWanted = () => pending.value === picture
    setPending(picture)
    if (clearsOnPick) address.value = ''
    try {
      const dataUrl = await dataUrlOf(picture, quality)
      if (!isWanted()) return
      preview.value = dataUrl
      const uploaded = await uploadImage({ name: picture.name, base64: dataUrl, businessType: purpose })
      if (!isWanted()) return
      stored.value = { address: uploaded, dataUrl }
      address.value = uploaded
    } catch {
      if (isWanted()) fail(preview.value ? 'upload' : 'reading')
    } finally {
      if (isWanted()) setPending()
    }
  }

  const choose = () => pick(1, ([picture]) => void (picture ? whileLoading(store(picture)) : onEmptyPick?.()))

  return { shown, isUploading: computed(() => Boolean(pending.value)), choose }
}
