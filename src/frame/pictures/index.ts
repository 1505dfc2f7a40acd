export { savePicture } from './save'
export { uploadBusinessType, type UploadPurpose } from './upload'
