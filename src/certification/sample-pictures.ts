import { settings } from '@/frame/settings'

const onWebHost = (path: string) => settings.picturesBase + path

/** What a proof should look like. */
export const samples = {
  serialNumber: onWebHost('certification/serial-number.png'),
  registration: onWebHost('certification/registration.png'),
  invoice: onWebHost('certification/invoice.png'),
  businessLicence: onWebHost('certification/business-licence.png'),
  cardFront: onWebHost('2021/09/identity-card-front.png'),
  cardReverse: onWebHost('2021/09/identity-card-reverse.png'),
  cardInHand: onWebHost('2020/10/girl(2).png'),
  backOffice: onWebHost('2020/10/imgOrgUrl.png'),
}
