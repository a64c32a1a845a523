// Builds the browser app and serves it with the stand-in gateway.
import { installPackages } from './setup.mjs';

installPackages();
const { bundleWeb } = await import('./bundle.mjs');
const { createStandin } = await import('../standin/server.mjs');
const { describePeople } = await import('../standin/organisation.mjs');

console.log('Building the app…');
const webRoot = await bundleWeb();
const { url } = await createStandin({ port: Number(process.env.PORT ?? 8080), webRoot });
const people = describePeople().map(({ phone, name, note }) => `${phone}  ${name}, ${note}`);
console.log(
  `\nVelm runs on ${url}\nAsk for a code with one of these numbers; it appears here:\n\n${people.join('\n')}\n`,
);
