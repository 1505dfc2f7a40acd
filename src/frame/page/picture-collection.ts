import { ref, type Ref } from 'vue'
import { uploadImage, type UploadPurpose } from '../pictures/upload'
import { toast } from '../ui/toast'
import { useLoadingToast } from './loading-toast'
import { useVisit } from './page-life'
import { dataUrlOf, usePicturePicker, type PickedPicture } from './picture-picker'

/**
 * The pictures of a form, by their stored addresses. One that fails doesn't hold up the others.
 * `pictures` is the form's own list, when it starts with some or belongs to a draft.
 */
export function usePictureCollection(businessType: UploadPurpose, limit = 9, pictures: Ref<string[]> = ref([])) {
  /** How many pictures are on their way. They count towards the limit. */
  const uploading = ref(0)
  const pick = usePicturePicker()
  const whileLoading = useLoadingToast()
  const markVisit = useVisit()

  const freePlaces = () => Math.max(0, limit - pictures.value.length - uploading.value)

  /** Gives whether the picture was stored. */
  async function upload(name: string, dataUrl: Promise<string>, index: number) {
    try {
      const address = await uploadImage({ name, base64: await dataUrl, businessType })
      pictures.value = [...pictures.value, address]
      whileLoading.say(`正在上传第${index + 1}张图片`)
      return true
    } catch {
      return false
    } finally {
      uploading.value--
    }
  }

  async function store(picked: PickedPicture[]) {
    const hasStayed = markVisit()
    const taken = picked.slice(0, freePlaces())
    uploading.value += taken.length
    const uploads: Promise<boolean>[] = []
    for (const [index, picture] of taken.entries()) {
      const dataUrl = dataUrlOf(picture)
      uploads.push(upload(picture.name, dataUrl, index))
      // Compressed one after the other: a phone can't hold many big pictures at once.
      await dataUrl.catch(() => {})
    }
    const complaints = (await Promise.all(uploads)).flatMap((isStored, index) =>
      isStored ? [] : `第${index + 1}图片上传失败`,
    )
    if (taken.length < picked.length) complaints.unshift(`图片已经大于${limit}张`)
    if (hasStayed()) toast({ message: complaints.join('\n'), duration: 5000 })
  }

  function add() {
    if (freePlaces()) pick(freePlaces(), picked => void (picked.length && whileLoading(store(picked))))
    else toast(`图片已经大于${limit}张`)
  }

  function remove(index: number) {
    pictures.value = pictures.value.filter((_, place) => place !== index)
  }

  return { pictures, uploading, add, remove }
}
