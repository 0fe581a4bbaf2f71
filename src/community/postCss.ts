/** How questions and answers look, whoever wrote them. */
export const postCss = `
  body { margin: 0; font-family: 'PingFang SC', sans-serif; }
  body > :first-child { margin-top: 0; }
  body > :last-child { margin-bottom: 0; }
  img { display: block; width: 100%; margin: auto; clear: both; }
  blockquote { margin-left: 0; margin-right: 0; padding-left: 10px; border-left: 4px solid #d0e5f2; }
`;
