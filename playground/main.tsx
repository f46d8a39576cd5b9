/*
 * Mounts the playground in the body of its HTML document.
 */
import { render } from "preact";
import { Playground } from "./playground";

render(<Playground />, document.body);
