/** A long text as indented paragraphs with an empty line between them. */
export function paragraphs(text: string | null | undefined): string {
  const lines = (text ?? '').split('\n').filter(Boolean);
  return lines.map(line => `    ${line.trim()}`).join('\n\n');
}
