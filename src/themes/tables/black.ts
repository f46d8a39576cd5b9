/*
 * Merges component and container looks into one table; on equal keys the containers win.
 */
import { createBlackComponents } from "./black-components";
import { createBlackContainers } from "./black-containers";
import type { Device } from "./notation";

export const createBlackTable = (device: Device) => ({ ...createBlackComponents(), ...createBlackContainers(device) });
