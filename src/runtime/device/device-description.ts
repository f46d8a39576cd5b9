interface Program {
  /** In lower case. */
  name: string;
  fullVersion: string;
}

/** What a device and its browser say of themselves. */
export interface DeviceDescription {
  os: Program;
  browser?: Program;
  engine: { name: string };
}

type Pattern = readonly [name: string, pattern: RegExp];

// Browsers and systems pretend to be others as well: the first that matches is the true one.

const SYSTEMS: readonly Pattern[] = [
  ["windows", /Windows NT ([\d.]+)/],
  ["android", /Android ([\d.]+)/],
  ["ios", /(?:iPhone|iPad|iPod).* OS ([\d_]+)/],
  ["macosx", /Mac OS X ([\d_.]+)/],
  ["linux", /Linux()/],
];

const BROWSERS: readonly Pattern[] = [
  ["edge", /Edg(?:e|A|iOS)?\/([\d.]+)/],
  ["opera", /(?:OPR|OPiOS|OPT)\/([\d.]+)/],
  ["uc", /UC ?Browser\/([\d.]+)/],
  ["firefox", /(?:Firefox|FxiOS)\/([\d.]+)/],
  ["chrome", /(?:Chrome|CriOS)\/([\d.]+)/],
  ["ie", /(?:MSIE |Trident.*rv:)([\d.]+)/],
  ["safari", /Version\/([\d.]+).* Safari/],
];

function find(userAgent: string, patterns: readonly Pattern[]): Program | undefined {
  for (const [name, pattern] of patterns) {
    const match = pattern.exec(userAgent);
    if (match) {
      return { name, fullVersion: (match[1] ?? "").replaceAll("_", ".") };
    }
  }
  return undefined;
}

export function describeDevice(userAgent: string): DeviceDescription {
  return {
    os: find(userAgent, SYSTEMS) ?? { name: "", fullVersion: "" },
    browser: find(userAgent, BROWSERS),
    engine: { name: /AppleWebKit|Trident|Gecko/.exec(userAgent)?.[0].toLowerCase() ?? "" },
  };
}
