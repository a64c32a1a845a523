import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { Reply, refuse } from '../http.mjs';

const here = (name) => new URL(name, import.meta.url);
const pdfjs = (name) => createRequire(import.meta.url).resolve(`pdfjs-dist/build/${name}`);

const FILES = {
  'viewer.html': [() => here('viewer.html'), 'text/html'],
  'viewer.js': [() => here('viewer.js'), 'text/javascript'],
  'archive.js': [() => here('archive.js'), 'text/javascript'],
  'pdf.min.mjs': [() => pdfjs('pdf.min.mjs'), 'text/javascript'],
  'pdf.worker.min.mjs': [() => pdfjs('pdf.worker.min.mjs'), 'text/javascript'],
};

/** The download site's page that shows documents. */
export const viewerRoutes = {
  'GET /android/ota/pdfjs/:file': async ({ params }) => {
    const [place, type] = FILES[params.file] ?? refuse(404, 'No such file');
    return new Reply({
      // The app shows the page in a frame of no origin, which is a stranger to this site.
      headers: { 'content-type': `${type}; charset=utf-8`, 'access-control-allow-origin': '*' },
      body: await readFile(place()),
    });
  },
};
