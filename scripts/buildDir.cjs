// Where the web app is built. Several people in one tree each name a folder of their own in BUILD_DIR.
const path = require('node:path')

module.exports = { buildDir: path.resolve(__dirname, '..', process.env.BUILD_DIR || 'dist') }
