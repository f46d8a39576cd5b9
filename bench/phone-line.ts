import { execFileSync } from "node:child_process";
import { createHash, createPublicKey } from "node:crypto";
import { mkdirSync, readFileSync } from "node:fs";
import { createSecureServer, type Http2ServerRequest, type Http2ServerResponse } from "node:http2";
import { type AddressInfo, createServer, type Socket } from "node:net";
import { dirname, resolve } from "node:path";
import { Duplex } from "node:stream";
import { buffer } from "node:stream/consumers";
import { promisify } from "node:util";
import { gzip } from "node:zlib";
import { type BrowserContextOptions, chromium, type Page } from "playwright";
import { wait } from "../src/runtime/timing.ts";

const ROUND_TRIP_MS = 150;
const BYTES_PER_MS = 200;
const PACKET = 1460;
const LATE_MS = 20;

/** Headers that hold between a server and this proxy alone. */
const OWN_HEADERS = /^(:|accept-encoding|connection|content-encoding|content-length|host|keep-alive|transfer-encoding)/;
const compress = promisify(gzip);
const TEXT = /javascript|json|text|svg/;

/**
 * Hosts as a phone reaches them: far away, through one narrow line, and each new connection with its round trips. The
 * browser's own throttling gives connections for nothing. Files and answers are compressed, as servers should send them.
 */
export async function openPhoneLine(hosts: Readonly<Record<string, string>>) {
  const certificate = createCertificate();
  const https = createSecureServer({ key: certificate, cert: certificate }, (request, response) => {
    passOn(hosts[request.authority], request, response).catch((error) => response.stream?.destroy(error));
  });
  // Whoever closes a page breaks off what is on its way.
  https.on("sessionError", () => {});
  const line = new Line();
  const sockets = new Set<Socket>();
  const server = createServer((socket) => {
    sockets.add(socket);
    socket.on("close", () => sockets.delete(socket));
    https.emit("connection", new Distance(socket, line));
  });
  await new Promise<void>((done) => server.listen(0, "127.0.0.1", done));
  const { port } = server.address() as AddressInfo;
  const publicKey = createPublicKey(certificate).export({ type: "spki", format: "der" });
  const rules = Object.keys(hosts).map((host) => `MAP ${host} 127.0.0.1:${port}`);
  return {
    /**
     * An empty page in a browser of its own: those without a profile make no early connections. Or it takes the place of a
     * `former` one, as if hours had passed: the browser has kept that one's files, and no connection.
     */
    newPage: async (device: BrowserContextOptions, former?: Page) => {
      if (former) {
        const page = await former.context().newPage();
        await former.close();
        sockets.forEach((socket) => socket.destroy());
        return page;
      }
      const context = await chromium.launchPersistentContext("", {
        ...device,
        executablePath: process.env.CHROMIUM,
        args: [
          // It would keep no files if it were told to ignore all that is wrong with certificates.
          `--ignore-certificate-errors-spki-list=${createHash("sha256").update(publicKey).digest("base64")}`,
          `--host-resolver-rules=${rules}`,
        ],
      });
      return context.pages()[0] ?? context.newPage();
    },
    close: () => server.close(),
  };
}

function createCertificate(): Buffer {
  const file = resolve("node_modules/.cache/bench.pem");
  mkdirSync(dirname(file), { recursive: true });
  const options = "-x509 -newkey ec -pkeyopt ec_paramgen_curve:prime256v1 -nodes -subj /CN=bench";
  execFileSync("openssl", ["req", ...options.split(" "), "-keyout", file, "-out", file], { stdio: "ignore" });
  return readFileSync(file);
}

/** Passes a request on to the server behind a host. The page's files may be kept as operators are told to allow it. */
async function passOn(server: string | undefined, request: Http2ServerRequest, response: Http2ServerResponse) {
  const filter = (headers: Iterable<[string, unknown]>) =>
    Object.fromEntries([...headers].filter(([name]) => !OWN_HEADERS.test(name))) as Record<string, string>;
  const body = await buffer(request);
  const answer = await fetch(new URL(request.url, server), {
    method: request.method,
    headers: filter(Object.entries(request.headers)),
    body: body.length > 0 ? body : undefined,
    redirect: "manual",
  });
  const isText = TEXT.test(answer.headers.get("content-type") ?? "");
  const content = Buffer.from(await answer.arrayBuffer());
  response.writeHead(answer.status, {
    ...filter(answer.headers),
    ...(isText && { "content-encoding": "gzip" }),
    "cache-control": request.url.startsWith("/assets/") ? "max-age=31536000" : "no-store",
  });
  response.end(isText ? await compress(content) : content);
}

/** What all connections of the phone have in common: they take turns, a packet each. */
class Line {
  private readonly waiting: (() => void)[] = [];
  private free = 0;

  /** Succeeds when a packet of that size has gone through. */
  async pass(size: number): Promise<void> {
    await new Promise<void>((resolve) => {
      this.waiting.push(resolve);
      if (this.waiting.length === 1) {
        resolve();
      }
    });
    // Timers are late by a millisecond or so: the next packets make up for it.
    this.free = Math.max(this.free, performance.now() - LATE_MS) + size / BYTES_PER_MS;
    await wait(this.free - performance.now());
    this.waiting.shift();
    this.waiting[0]?.();
  }
}

/** A connection with the phone at its other end. */
class Distance extends Duplex {
  /** The first bytes wait until the connection has been agreed upon, which takes a round trip. */
  private readonly opened = performance.now() + ROUND_TRIP_MS;
  private arrived = Promise.resolve();

  constructor(
    private readonly socket: Socket,
    private readonly line: Line,
  ) {
    super({ allowHalfOpen: false, writableHighWaterMark: PACKET });
    socket.on("data", (data) => {
      const way = wait(Math.max(0, this.opened - performance.now()) + ROUND_TRIP_MS / 2);
      this.arrived = this.arrived.then(() => way).then(() => void this.push(data));
    });
    socket.on("error", () => this.destroy());
    socket.on("close", () => this.destroy());
  }

  override _read(): void {}

  override async _write(data: Buffer, _encoding: string, done: () => void): Promise<void> {
    for (let start = 0; start < data.length; start += PACKET) {
      const packet = data.subarray(start, start + PACKET);
      await this.line.pass(packet.length);
      setTimeout(() => this.socket.writable && this.socket.write(packet), ROUND_TRIP_MS / 2);
    }
    done();
  }

  override _destroy(error: Error | null, done: (error: Error | null) => void): void {
    this.socket.destroy();
    done(error);
  }
}
