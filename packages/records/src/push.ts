/** One installation of the app as the push service knows it. The id is a secret between the two. */
export interface PushInstallation {
  id: string;
  /** Where the back end sends messages for this phone. */
  token: string;
}

export interface PushMessage {
  id: string;
  text: string;
  data?: Record<string, unknown>;
}

/** What the push service has last told an installation. */
export interface PushNews {
  token: string;
  message?: PushMessage;
}

/** Lets a phone hear the messages of another country. */
export interface TopicMove {
  fromTopic?: string;
  toTopic: string;
}
