export function bindCopyText(text?: string) { void text }
