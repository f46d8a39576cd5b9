/*
 * Bundles the cropping component, its canvas and its inlined styles into one set for
 * registerControls.
 */
import { Canvas } from "../canvas";
import type { ControlSet } from "../control-set";
import styles from "./crop.scss?inline";
import { CropImageComponent } from "./crop-image-component";

export const crop: ControlSet = { params: { CANVAS: Canvas, CropImageComponent }, styles: { crop: styles } };
