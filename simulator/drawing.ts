const colours = ['#3f7cac', '#5b8e7d', '#bc4b51', '#8c6a9f', '#d08c3f', '#4a6fa5', '#6b9a5b', '#a8577e'];

/** A plain picture with a caption, as an address that any image takes. One caption always has one colour. */
export function drawing(caption: string, width = 690, height = 240): string {
  const seed = [...caption].reduce((sum, letter) => sum + letter.codePointAt(0)!, 0);
  const size = Math.min(height / 5, (width * 0.9) / caption.length);
  const text = caption.replace(/[&<>]/g, letter => `&#${letter.charCodeAt(0)};`);
  const svg = [
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">`,
    `<rect width="100%" height="100%" fill="${colours[seed % colours.length]}"/>`,
    `<circle cx="${width}" cy="0" r="${height * 0.7}" fill="#fff" opacity=".14"/>`,
    `<circle cx="0" cy="${height}" r="${height * 0.45}" fill="#fff" opacity=".1"/>`,
    `<text x="50%" y="50%" fill="#fff" font-family="sans-serif" font-size="${size}" text-anchor="middle"`,
    ` dominant-baseline="central">${text}</text></svg>`,
  ];
  return `data:image/svg+xml,${encodeURIComponent(svg.join(''))}`;
}

/** Pictures that only a real service has are drawn, each with the last word of its address. */
export function drawingFor(address: string): string | undefined {
  if (!/^https:\/\/(cdn|site)\.test\//.test(address)) return undefined;
  const words = address.replace(/\/get$|\.\w+$/g, '').split(/[/_-]/);
  return drawing(words.at(-1)!.slice(0, 8), 200, address.includes('captcha') ? 80 : 200);
}
