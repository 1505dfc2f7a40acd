export { compressImage } from './compress'
export { uploadBusinessType, uploadImage, type UploadPurpose } from './upload'
