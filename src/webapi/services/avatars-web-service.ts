/*
 * Reads, uploads, picks and removes avatars. Each method hands one request to the inherited `send`
 * and returns its promise. The caller's `options` are spread last, so a field given there, even
 * `method`, replaces the one set here.
 */
import { BaseWebService, type Id, type RequestOptions } from "../base-web-service";
import type { ApiDocument } from "../json-api";

/** The player's picture. */
export class AvatarsWebService extends BaseWebService {
  /**
   * Picking an avatar is a PUT on the user, with the id in the data and not in the path.
   */
  changeAvatar(data: { avatarId: Id }, options?: RequestOptions): Promise<ApiDocument> {
    return this.send("users/me", data, { method: "PUT", ...options });
  }

  removeAvatar({ avatarId }: { avatarId: Id }, options?: RequestOptions): Promise<ApiDocument> {
    return this.send(`v2/users/me/avatars/${encodeURIComponent(avatarId)}`, null, { method: "DELETE", ...options });
  }

  getMyAvatars(query?: object, options?: RequestOptions): Promise<ApiDocument> {
    return this.send("v2/users/me/avatars", query, { method: "GET", ...options });
  }

  getDefaultAvatar(query?: object, options?: RequestOptions): Promise<ApiDocument> {
    return this.send("v2/avatars/0", query, { method: "GET", ...options });
  }

  /**
   * The spread is shallow: `options` with a `urlData` of their own drop this `include` unless they
   * repeat it.
   */
  uploadMyAvatar(data: object, options?: RequestOptions): Promise<ApiDocument> {
    return this.send("v2/users/me/avatars", data, { urlData: { include: "user-avatars-state" }, ...options });
  }

  getAvatarPresets(query?: object, options?: RequestOptions): Promise<ApiDocument> {
    return this.send("v2/avatars/presets", query, { method: "GET", ...options });
  }
}

declare module "../../runtime/names/params" {
  interface Params {
    avatarsWebService: AvatarsWebService;
  }
}
