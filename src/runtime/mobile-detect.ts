import { BaseEnum } from "./enums/base-enum";

export class OSType extends BaseEnum {
  /** What a Mac reports, and with it every iPad that asks for desktop pages: both copy and paste with the same keys. */
  static readonly MAC_INTEL = "iOS";
  static readonly IOS = "iOS";
  static readonly ANDROID = "AndroidOS";
  static readonly WINDOWS_PHONE = "WindowsPhoneOS";
}

/** Tells phones, tablets and their systems apart by what the web view says of itself. */
export class MobileDetect {
  constructor(readonly userAgent: string = navigator.userAgent) {}

  os(): string | undefined {
    if (this.isMacIntel()) {
      return OSType.MAC_INTEL;
    }
    if (/Windows Phone/i.test(this.userAgent)) {
      return OSType.WINDOWS_PHONE;
    }
    if (/Android/i.test(this.userAgent)) {
      return OSType.ANDROID;
    }
    return /iPhone|iPod|iPad/i.test(this.userAgent) ? OSType.IOS : undefined;
  }

  phone(): string | undefined {
    return /iPhone|iPod|Windows Phone|BlackBerry|BB10|Opera Mini|Android(?=.*Mobile)/i.exec(this.userAgent)?.[0];
  }

  tablet(): string | boolean {
    // A tablet's browser calls itself Android without being "Mobile".
    const android = /Android(?!.*Mobile)|Silk(?!.*Mobile)/i;
    return (
      (/iPad|Tablet|PlayBook|Kindle/i.exec(this.userAgent) ?? android.exec(this.userAgent))?.[0] ?? this.isMacTablet()
    );
  }

  mobile(): string | boolean {
    return this.phone() ?? this.tablet();
  }

  isMacTablet(): boolean {
    return this.isMacIntel() && navigator.maxTouchPoints > 1;
  }

  isMacIntel(): boolean {
    return navigator.platform === "MacIntel";
  }
}
