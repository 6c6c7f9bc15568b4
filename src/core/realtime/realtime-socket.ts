/** One websocket to the realtime service. It tries until it is let in, and notices when the line has gone dead. */
import { Emitter } from "#core/utils/emitter.ts";
import { isRecordWith, isText } from "#core/utils/shapes.ts";

export interface RealtimeMessage {
  event: string;
  payload?: unknown;
}

const isMessage = isRecordWith<Pick<RealtimeMessage, "event">>({ event: isText });

interface Options {
  params: Record<string, string>;
  /** How long to wait before the first, second, third ... new attempt. */
  reconnectAfterMs: (attempt: number) => number;
  heartbeatIntervalMs: number;
}

export class RealtimeSocket extends Emitter<{
  OPEN: [];
  /** An open connection was lost. What failed before it was open is an error, and tried again. */
  CLOSE: [];
  ERROR: [];
  MESSAGE: [message: RealtimeMessage];
}> {
  private socket?: WebSocket;
  private failedAttempts = 0;
  private retryTimer?: ReturnType<typeof setTimeout>;
  private heartbeatTimer?: ReturnType<typeof setInterval>;
  /** When the service last said something; nothing while it hasn't let us in. */
  private heardAt?: number;

  constructor(
    private readonly address: string,
    private readonly options: Options,
  ) {
    super();
  }

  connect = () => {
    this.socket = new WebSocket(`${this.address}?${new URLSearchParams(this.options.params)}`);
    this.socket.onmessage = ({ data }) => this.hear(data);
    this.socket.onclose = this.lose;
  };

  /** Also false on an open connection over which nothing was heard for longer than a heartbeat and a half. */
  isConnected = () =>
    this.heardAt !== undefined &&
    Math.abs(Date.now() - this.heardAt) < 1.5 * this.options.heartbeatIntervalMs;

  push = (message: RealtimeMessage) => {
    if (this.isConnected()) this.socket?.send(JSON.stringify(message));
  };

  /** Closes without a CLOSE event and calls back once it is closed; a dead line isn't waited for. */
  disconnect = (done: () => void) => {
    const isAlive = this.isConnected();
    const socket = this.letGo();
    socket?.close();
    if (socket && isAlive) socket.onclose = done;
    else done();
  };

  /** Noise on the line is a sign of life, nothing more. */
  private hear(text: string) {
    this.heardAt = Date.now();
    let message: unknown;
    try {
      message = JSON.parse(text);
    } catch {}
    if (isMessage(message)) this.receive(message);
  }

  private receive(message: RealtimeMessage) {
    if (message.event === "welcome") {
      this.heartbeatTimer = setInterval(this.beat, this.options.heartbeatIntervalMs);
      this.emit("OPEN");
    } else if (message.event !== "heartbeat") {
      this.emit("MESSAGE", message);
    }
  }

  private beat = () => {
    if (this.isConnected()) this.push({ event: "heartbeat", payload: {} });
    else this.lose();
  };

  private lose = () => {
    const wasOpen = this.heardAt !== undefined;
    this.letGo()?.close();
    if (wasOpen) return this.emit("CLOSE");
    this.failedAttempts += 1;
    this.retryTimer = setTimeout(this.connect, this.options.reconnectAfterMs(this.failedAttempts));
    this.emit("ERROR");
  };

  private letGo() {
    clearTimeout(this.retryTimer);
    clearInterval(this.heartbeatTimer);
    const { socket } = this;
    if (socket) socket.onmessage = socket.onclose = null;
    this.socket = this.heardAt = undefined;
    return socket;
  }
}
