/*
 * Measures how long Preact takes to mount and to update 2000 rows, from a plain div through thin
 * components to panels and icons. `time` runs one kind of row and returns its medians per row; the
 * test prints them all and sets no limit for them.
 */
import { options, render, createElement, type ComponentChildren } from "preact";
import { expect, test } from "vitest";
import { Facade } from "../../runtime/facade/facade";
import { BaseComponent } from "../../runtime/components/base-component";
import { Panel } from "./panel";
import { Icon } from "./icon";
import { View } from "../../runtime/components/view";

class Bare extends BaseComponent<{className?: string; onTouchTap?: () => void; children?: ComponentChildren}> {
  override render() { return createElement("div", {class: "panel " + this.props.className, onClick: this.props.onTouchTap, tabIndex: -1}, this.props.children); }
}
/**
 * Draws the same as `Bare`, but through `View`, so the difference between the two is the cost of
 * `View`.
 */
class ViaView extends BaseComponent<{className?: string; onTouchTap?: () => void; children?: ComponentChildren}> {
  override render() { return <View className={"panel " + this.props.className} onClick={this.props.onTouchTap} tabIndex={-1}>{this.props.children}</View>; }
}
/**
 * Text nodes have no type, so the hook that was there before is skipped for them, in all
 * measurements alike.
 */
const old = options.vnode!; options.vnode = (v) => { if (v.type) old(v); };
const N = 2000;
function time(make: (i: number, n: number) => ComponentChildren) {
  const mount: number[] = [], update: number[] = [];
  for (let r = 0; r < 25; r++) {
    const root = document.createElement("div");
    document.body.append(root);
    const t0 = performance.now();
    render(<div>{Array.from({ length: N }, (_, i) => make(i, 0))}</div>, root);
    const t1 = performance.now();
    // The keys are the same, so the rows are updated and not built again. Only the icons make use
    // of the changed number.
    render(<div>{Array.from({ length: N }, (_, i) => make(i, 1))}</div>, root);
    const t2 = performance.now();
    mount.push(t1 - t0); update.push(t2 - t1);
    // Outside the measured time.
    render(null, root); root.remove();
  }
  // Drops the first five rounds as warm-up and takes the eleventh of the remaining twenty in
  // order.
  const med = (a: number[]) => a.slice(5).sort((x, y) => x - y)[10]!;
  // Milliseconds for all rows become microseconds for one: 30 ms gives 15.00us.
  return `mount ${(med(mount) * 1000 / N).toFixed(2)}us update ${(med(update) * 1000 / N).toFixed(2)}us`;
}
test("bench", () => {
  const f = Facade.instance();
  f.registerParam("isTouchScreen", true); f.registerParam("isDesktop", false);
  f.registerParam("Panel", Panel); f.registerParam("hotKeysEnabled", true); f.registerParam("longTapDelay", 0.5);
  const tap = () => {};
  const out: string[] = [];
  // The second pass measures each kind again after all of them have run once.
  for (let k = 0; k < 2; k++) {
    out.push("div      " + time((i) => <div key={i} class="panel x" tabIndex={-1} onClick={tap}>{"row " + i}</div>));
    out.push("bare     " + time((i) => <Bare key={i} className="x" onTouchTap={tap}>{"row " + i}</Bare>));
    out.push("via view " + time((i) => <ViaView key={i} className="x" onTouchTap={tap}>{"row " + i}</ViaView>));
    out.push("panel    " + time((i) => <Panel key={i} className="x" onTouchTap={tap}>{"row " + i}</Panel>));
    out.push("trap+keys" + time((i) => <Panel key={i} className="x" activeFocusTrap tabIndex={0} hotKeysMap={{clickButton: "enter"}} hotKeysHandlers={{clickButton: tap}} onTouchTap={tap}>{"row " + i}</Panel>));
    out.push("tooltip  " + time((i) => <Panel key={i} className="x" tooltip="hello" onTouchTap={tap}>{"row " + i}</Panel>));
    out.push("icon     " + time((i, n) => <Icon key={i} className="x" value={"v" + n} />));
  }
  console.log(out.join("\n"));
  expect(1).toBe(1);
}, 120000);
