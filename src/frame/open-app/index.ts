export function openAppOrDownload() {}
