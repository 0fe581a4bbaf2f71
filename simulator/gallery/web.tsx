/*
 * Shows two HtmlViews inside a scroll view, each followed by plain text that reveals where its
 * measured height ends. The first gets a rich sample, the second a single paragraph with its own
 * css.
 */
import { ScrollView, Text } from 'react-native';
import { HtmlView } from '#/widgets/web/HtmlView';

const picture = (color: string, width: number, height: number) => {
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><rect width="100%" height="100%" fill="${color}"/></svg>`;
  // Encoding turns the # of the colour into %23, which would otherwise begin a fragment and cut
  // the drawing short, and the quotes into %22, which would otherwise end the src attribute.
  return `data:image/svg+xml,${encodeURIComponent(drawing)}`;
};

/**
 * Has an image 900 pixels wide, beyond a phone's width, and handlers that would replace the page
 * with "Broken in" if they ran.
 */
const answer = `
  <p style="color: #2b8aec; font-size: 40px">Rich text <b>with</b> <i>emphasis</i>, 中文 and a <a href="https://other.test/a">link</a>.</p>
  <blockquote>A quotation</blockquote>
  <p><img src="${picture('#4299f7', 900, 500)}" style="width: 900px; height: 500px"></p>
  <p><img src="${picture('#eb5449', 120, 60)}" style="width: 120px"> a small one</p>
  <table><tr><th>Year</th><th>Score</th></tr><tr><td>2025</td><td>612</td></tr></table>
  <ul><li>One</li><li onclick="document.body.innerHTML = 'Broken in'">Two</li></ul>
  <img src="x" onerror="document.body.innerHTML = 'Broken in'"><script>document.body.innerHTML = 'Broken in'</script>`;

export function Web() {
  return (
    <ScrollView style={{ flex: 1 }} contentContainerStyle={{ padding: 15 }}>
      <HtmlView html={answer} css="blockquote { margin: 0; padding-left: 10px; border-left: 4px solid #d0e5f2 }" />
      <Text>What follows the text</Text>
      <HtmlView html="<p>Small grey text</p>" css="body { margin: 0; font-size: 14px; color: #666 }" />
      <Text>The end</Text>
    </ScrollView>
  );
}
