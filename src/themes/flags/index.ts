export { default } from "./flags.scss?inline";
