export { compressImage } from './compress'
export { default as CUploadImg } from './CUploadImg.vue'
export { uniqueName, uploadBusinessType, uploadImage, type UploadPurpose } from './upload'
