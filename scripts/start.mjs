// Opens the client in a browser, on the simulated phone: no server, account or network needed.
import { spawn } from 'node:child_process';
import { readFileSync } from 'node:fs';
import Metro from 'metro';

const port = Number(process.env.PORT ?? 8081);
/**
 * Serves both as Metro's error handler and for the rejected promise of `runServer`.
 */
function giveUp(error) {
  if (error.code === 'EADDRINUSE') console.error(`Port ${port} is taken. Choose another: PORT=8090 npm start`);
  else console.error(error);
  process.exit(1);
}

const config = await Metro.loadConfig({ config: 'metro.config.js', port });

const address = `http://localhost:${port}/phone`;
/**
 * Answers the root and /phone itself and hands everything else on to Metro, such as the bundle.
 * The HTML is read anew for each request, so a reload shows changes to it.
 */
const page = (request, response, next) => {
  if (request.url === '/') return response.writeHead(302, { location: '/phone' }).end();
  if (!/^\/phone(\?|$)/.test(request.url)) return next();
  response.setHeader('content-type', 'text/html; charset=utf-8');
  response.end(readFileSync('simulator/page.html'));
};

/** Where somebody sits at the terminal and there is a browser, it opens. */
function openBrowser() {
  const isDesk = ['darwin', 'win32'].includes(process.platform) || process.env.DISPLAY || process.env.WAYLAND_DISPLAY;
  // When scripts/browser.mjs starts this server, its output is a pipe and no terminal, so no
  // second browser opens.
  if (!process.stdout.isTTY || !isDesk) return;
  const [command, ...words] = { darwin: ['open'], win32: ['cmd', '/c', 'start'] }[process.platform] ?? ['xdg-open'];
  // Detached and unreferenced, the browser does not hold up this process. Without the error
  // handler, a missing command would bring the server down.
  spawn(command, [...words, address], { stdio: 'ignore', detached: true })
    .on('error', () => {})
    .unref();
}

await Metro.runServer(config, {
  unstable_extraMiddleware: [page],
  onReady() {
    console.log(`
The client on a simulated phone:  ${address}

The address can say more:  ?os=ios&language=en&width=320&route=settings&params={"kind":"x"}&account=none&delay=3000&fail=getOffer
`);
    openBrowser();
  },
  onError: giveUp,
}).catch(giveUp);
