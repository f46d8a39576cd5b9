/*
 * Makes the picture loader available under the parameter name IMAGE_LOADER_COMPONENT.
 */
import type { ControlSet } from "../control-set";
import { ImageLoaderComponent } from "./image-loader-component";

export const pictures: ControlSet = { params: { IMAGE_LOADER_COMPONENT: ImageLoaderComponent } };
