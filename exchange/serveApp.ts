import { createReadStream, existsSync, statSync } from 'node:fs'
import type { ServerResponse } from 'node:http'
import path from 'node:path'

const types: Record<string, string> = {
  '.html': 'text/html;charset=utf-8',
  '.js': 'text/javascript;charset=utf-8',
  '.css': 'text/css',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
}

/** Serves a file of the built app; any other address opens the app itself. */
export function serveApp(folder: string, address: string, response: ServerResponse) {
  const wanted = path.join(folder, path.normalize(decodeURIComponent(address)))
  const isFile = wanted.startsWith(folder + path.sep) && existsSync(wanted) && statSync(wanted).isFile()
  const file = isFile ? wanted : path.join(folder, 'index.html')
  // Bundles carry a digest in their names and never change under one.
  const cache = file.includes(`${path.sep}_expo${path.sep}`) ? 'max-age=31536000, immutable' : 'no-cache'
  response.writeHead(200, {
    'Content-Type': types[path.extname(file)] ?? 'application/octet-stream',
    'Cache-Control': cache,
    // An article's sandboxed frame has no origin, and needs the app's font.
    ...(file.endsWith('.ttf') && { 'Access-Control-Allow-Origin': '*' }),
  })
  createReadStream(file).pipe(response)
}
