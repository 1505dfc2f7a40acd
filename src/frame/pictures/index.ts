export { compressImage } from './compress'
export { savePicture } from './save'
export { uploadBusinessType, uploadImage, type UploadPurpose } from './upload'
