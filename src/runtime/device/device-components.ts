import type { DeviceDescription } from "./device-description";

function getGraphicsCard(): string {
  const gl = document.createElement("canvas").getContext("webgl");
  const names = gl?.getExtension("WEBGL_debug_renderer_info");
  return names ? gl?.getParameter(names.UNMASKED_RENDERER_WEBGL) : "";
}

/**
 * What tells one device from another and stays the same when its browser is updated or the device is turned: no
 * versions, and the sides of the screen by their length.
 */
export function getDeviceComponents({ os, browser, engine }: DeviceDescription): unknown[] {
  const plugins = [...navigator.plugins].map(({ name, filename }) => `${name} ${filename}`);
  return [
    `${os.name} ${browser?.name ?? ""} ${engine.name}`,
    navigator.platform,
    navigator.vendor,
    navigator.languages,
    navigator.hardwareConcurrency,
    (navigator as { deviceMemory?: number }).deviceMemory ?? "",
    navigator.maxTouchPoints,
    [screen.width, screen.height].sort((a, b) => a - b),
    screen.colorDepth,
    Intl.DateTimeFormat().resolvedOptions().timeZone,
    getGraphicsCard(),
    plugins.filter((plugin) => !plugin.includes("Shockwave Flash")),
  ];
}
