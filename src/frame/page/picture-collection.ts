import { ref } from 'vue'
import { compressImage } from '../pictures/compress'
import { uploadImage, type UploadPurpose } from '../pictures/upload'
import { toast } from '../ui/toast'
import { useLoadingToast } from './loading-toast'
import { usePicturePicker, type PickedPicture } from './picture-picker'

/** The pictures of a form, by their stored addresses. One that fails doesn't hold up the others. */
export function usePictureCollection(businessType: UploadPurpose, limit = 9) {
  const pictures = ref<string[]>([])
  const pick = usePicturePicker()
  const whileLoading = useLoadingToast()

  async function store(picked: PickedPicture[]) {
    const places = limit - pictures.value.length
    const complaints = picked.length > places ? [`图片已经大于${limit}张`] : []
    const uploads: Promise<unknown>[] = []
    for (const [index, { name, data }] of picked.slice(0, places).entries()) {
      // Compressed one after the other: a phone can't hold many big pictures at once.
      const base64 = typeof data === 'string' ? data : await compressImage(data).catch(() => undefined)
      if (base64)
        uploads.push(
          uploadImage({ name, base64, businessType }).then(
            address => pictures.value.push(address),
            () => complaints.push(`第${index + 1}图片上传失败`),
          ),
        )
    }
    await Promise.all(uploads)
    toast({ message: complaints.join('\n'), duration: 5000 })
  }

  function add() {
    pick(limit - pictures.value.length, picked => void (picked.length && whileLoading(store(picked))))
  }

  return { pictures, add }
}
