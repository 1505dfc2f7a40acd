import { sitePicture } from '@/frame/ui/site-pictures'

/** What a proof should look like. */
export const samples = {
  serialNumber: sitePicture('certification/serial-number.png'),
  registration: sitePicture('certification/registration.png'),
  invoice: sitePicture('certification/invoice.png'),
  businessLicence: sitePicture('certification/business-licence.png'),
  cardFront: sitePicture('2021/09/identity-card-front.png'),
  cardReverse: sitePicture('2021/09/identity-card-reverse.png'),
  cardInHand: sitePicture('2020/10/girl(2).png'),
  backOffice: sitePicture('2020/10/imgOrgUrl.png'),
}
