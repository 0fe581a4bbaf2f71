const characters: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'", nbsp: ' ' };

/** The words of an HTML text, on one line. */
export const plainText = (html: string) =>
  html
    .replace(/<(script|style)\b[\s\S]*?<\/\1>|<!--[\s\S]*?-->|<[^>]*>/gi, ' ')
    .replace(/&#(\d+);/g, (_, code) => String.fromCodePoint(Math.min(code, 0x10ffff)))
    .replace(/&(\w+);/g, (entity, name) => characters[name] ?? entity)
    .replace(/\s+/g, ' ')
    .trim();
