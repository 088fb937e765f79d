"""A web server on the loopback that behaves as badly as its paths say. Prints its port."""
import time
import zlib
from http.server import BaseHTTPRequestHandler, ThreadingHTTPServer
from urllib.parse import unquote


class Handler(BaseHTTPRequestHandler):
    def answer(self, status, body, **headers):
        self.send_response(status)
        self.send_header("Content-Length", headers.pop("length", len(body)))
        for name, value in headers.items():
            self.send_header(name, value)
        self.end_headers()
        self.wfile.write(body)

    def do_GET(self):
        kind, _, rest = self.path[1:].partition("/")
        if kind == "status":
            self.answer(int(rest), b"an explanation")
        elif kind == "redirect":
            self.answer(302, b"", Location=unquote(rest))
        elif kind == "cut":
            self.answer(200, b"only the beginning", length=1000)
        elif kind == "large":
            self.answer(200, b"0123456789" * int(rest))
        elif kind == "endless":  # and packed, so that it is a thousand times as long when it is unpacked
            self.send_response(200)
            self.send_header("Content-Encoding", "gzip")
            self.end_headers()
            packer = zlib.compressobj(wbits=31)
            try:
                while True:
                    self.wfile.write(packer.compress(bytes(1 << 20)))
            except OSError:  # nobody listens any more
                pass
        elif kind == "file":
            with open("/" + unquote(rest), "rb") as file:
                self.answer(200, file.read())
        elif kind == "slow":
            self.answer(200, b"0", length=10)
            try:
                for _ in range(9):
                    time.sleep(float(rest))
                    self.wfile.write(b"0")
                    self.wfile.flush()
            except OSError:  # nobody waits any more
                pass
        else:
            self.answer(200, self.headers.get("X-Test", "none").encode())

    def do_POST(self):
        body = self.rfile.read(int(self.headers["Content-Length"]))
        self.answer(200, self.headers["Content-Type"].encode() + b" " + body)

    def log_message(self, *_):
        pass


server = ThreadingHTTPServer(("127.0.0.1", 0), Handler)
print(server.server_port, flush=True)
server.serve_forever()
