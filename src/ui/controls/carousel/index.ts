/*
 * Bundles the carousel with its layout and the buttons set that it needs.
 */
import { buttons } from "../buttons";
import type { ControlSet } from "../control-set";
import { Carousel } from "./carousel";
import styles from "./carousel.scss?inline";

export const carousels: ControlSet = { needs: [buttons], params: { Carousel }, styles: { carousel: styles } };
