// Builds the browser app and serves it with the stand-in gateway.
import { installPackages } from './setup.mjs';

const port = Number(process.env.PORT || 8080);
if (!Number.isInteger(port) || port < 0 || port > 65535) {
  stop(`PORT is "${process.env.PORT}", which is no port number.`);
}
installPackages();
const { bundleGallery, bundleWeb } = await import('./bundle.mjs');
const { createStandin } = await import('../standin/server.mjs');
const { describePeople } = await import('../standin/organisation.mjs');

console.log('Building the app…');
const webRoot = await bundleWeb();
let gallery;
const beforeFile = async (file) => {
  if (file === '/gallery.html') await (gallery ??= bundleGallery(webRoot));
};
const { url } = await createStandin({ port, webRoot, beforeFile }).catch((error) => {
  if (error.code === 'EADDRINUSE')
    stop(`Port ${port} is taken. Choose another: PORT=8090 npm start`);
  if (error.code === 'EACCES') stop(`Port ${port} is not open to you. Choose one above 1023.`);
  throw error;
});
const people = describePeople().map(({ phone, name, note }) => `${phone}  ${name}, ${note}`);
console.log(
  `\nVelm runs on ${url}\nAsk for a code with one of these numbers; it appears here:\n\n${people.join('\n')}\n\nThe kit for screens: ${url}/gallery.html\n`,
);

function stop(reason) {
  console.error(reason);
  process.exit(1);
}
