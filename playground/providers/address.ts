/**
 * Where a world's payment providers are, by the host of its web API: on the same server, but under a name that the page does
 * not trust. Other devices in the network know no such name.
 */
export const getProvidersAddress = (host: string, worldName: string): string =>
  `http://${host.replace(/^(localhost|127\.0\.0\.1)\b/, "pay.localhost")}/providers/${worldName}`;

/** The settings of "support-chat" with the stand-ins of all services, which may have a manner. */
export function getChatScripts(providers: string, manner = ""): Record<string, string> {
  const query = manner && `?manner=${manner}`;
  return {
    zenDeskScriptUrl: `${providers}/chats/zendesk.js${query}`,
    freshDeskScriptUrl: `${providers}/chats/freshdesk/{key}.js${query}`,
    facebookScriptUrl: `${providers}/chats/facebook.js${query}`,
    livechatScriptUrl: `${providers}/chats/livechat.js${query}`,
  };
}
