export { compressImage } from './compress'
export { uniqueName, uploadBusinessType, uploadImage, type UploadPurpose } from './upload'
