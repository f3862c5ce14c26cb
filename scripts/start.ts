import {join} from 'node:path'
import {startStand} from '../stand/startStand'

async function start() {
  const stand = await startStand({
    port: Number(process.env.PORT ?? 8080),
    host: process.env.HOST,
    appFolder: join(__dirname, '../dist/web'),
  })
  console.log(stand.url)
  const token = stand.signIn('marina')
  console.log(token)
}
start()
