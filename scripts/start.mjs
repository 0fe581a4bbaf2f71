// Opens the client in a browser, on the simulated phone: no server, account or network needed.
import { readFileSync } from 'node:fs';
import Metro from 'metro';

const port = Number(process.env.PORT ?? 8081);
function giveUp(error) {
  if (error.code === 'EADDRINUSE') console.error(`Port ${port} is taken. Choose another: PORT=8090 npm start`);
  else console.error(error);
  process.exit(1);
}

const config = await Metro.loadConfig({ config: 'metro.config.js', port });

const page = (request, response, next) => {
  if (!/^\/phone(\?|$)/.test(request.url)) return next();
  response.setHeader('content-type', 'text/html; charset=utf-8');
  response.end(readFileSync('simulator/page.html'));
};

await Metro.runServer(config, {
  unstable_extraMiddleware: [page],
  onReady: () =>
    console.log(`
The client on a simulated phone:  http://localhost:${port}/phone

The address can say more:  ?os=ios&language=en&width=320&route=settings&params={"kind":"x"}&account=none&delay=3000&fail=getOffer
`),
  onError: giveUp,
}).catch(giveUp);
