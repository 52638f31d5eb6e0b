import type { ClientIdentification } from './chatApi';
import { ChatSocket } from './ChatSocket';

export interface OutgoingFile {
  name: string;
  type: string;
  base64_content: string;
}

export interface SurveyAnswers {
  was_issue_solved: boolean;
  attendant_score: number;
  issue_solved_comment?: string;
  attendant_comment?: string;
}

const CHANNEL = 'CHAT_ZUVIDO';
const HANDSHAKE = ['client_access', 'attending_time', 'identifier_client_message'];
const HANDSHAKE_STEP_MS = 10;
const RECONNECT_VALIDATION_MS = 8000;

/** The live chat's protocol: the handshake, the customer's frames and the HTTP calls. */
export class ChatWebSocketService extends ChatSocket {
  async connectAndHandshake(token: string): Promise<void> {
    this.clientValidated = false;
    await this.connect(token);
    this.sendInitialHandshake();
    await this.waitForClientValidated();
  }

  /** Reconnects with the same hash. A missing or refused validation is not a failure. */
  async reconnectActiveSession(token: string): Promise<void> {
    if (this.isConnected()) return;
    await this.connect(token);
    this.sendInitialHandshake();
    await this.waitForClientValidated(RECONNECT_VALIDATION_MS).catch(() => {});
  }

  getChatAvailable = (saleType?: string) => this.device.api.getChatAvailable(saleType);

  getS3PresignedUrl = (key: string, token: string) => this.device.api.getS3PresignedUrl(key, token);

  async sendClientIdentification(
    fields: ClientIdentification,
    token = this.recaptchaToken,
  ): Promise<void> {
    if (!this.isConnected()) throw new Error('WebSocket not connected');
    await this.waitForClientValidated();
    await this.device.api.sendClientIdentification(fields, this.hashConnection, token);
  }

  sendMessage(message = '', files: OutgoingFile[] = []): void {
    this.publish('send_client_message', { message, attached_files: files });
  }

  sendTyping(isTyping: boolean): void {
    this.publish('typing_message', { is_typing: isTyping });
  }

  sendReading(): void {
    this.publish('reading_message');
  }

  sendClosing(): void {
    this.publish('client_closing_message');
  }

  sendSurvey(answers: SurveyAnswers): void {
    const hashconnection = this.hashConnection;
    this.send('survey_message', { hashconnection, ...answers, channel: CHANNEL });
  }

  private publish(type: string, data?: object): void {
    this.send(type, { publisher_hashconnection: this.hashConnection, ...data });
  }

  private sendInitialHandshake(): void {
    const hashconnection = this.hashConnection;
    HANDSHAKE.forEach((type, at) =>
      this.device.clock.after((at + 1) * HANDSHAKE_STEP_MS, () => {
        // The conversation may have been reset since.
        if (hashconnection !== this.hashConnection) return;
        this.send(type, { hashconnection, business_type: 'B2C', connection_channel: CHANNEL });
      }),
    );
  }
}
