/*
 * Draws a button for each section and, below them, the examples of the open one. Opening a section
 * fetches its file, registers its controls and only then redraws, because examples look their
 * controls up by name while they draw. The initializer puts this container and its styles in the
 * place of the template widget's own.
 */
import { addStyleSheets } from "../../src/runtime/components/style-sheets";
import { registerControls } from "../../src/ui/controls/control-set";
import { BaseWidgetTemplateInitializer } from "../../src/widgets/template/initializer";
import { WidgetTemplateRootContainer } from "../../src/widgets/template/view";
import styles from "./gallery.scss?inline";
import type { Section } from "./section";
import { sections } from "./sections";

/** The page of all controls: one section at a time, kept over a reload. */
class Gallery extends WidgetTemplateRootContainer {
  private name = "";
  private section?: Section;

  override afterMount(): void {
    super.afterMount();
    // The address comes first, then the name kept in the session, then "buttons": with
    // `section=crop` in the address the crop section opens whatever was open before.
    void this.open(new URLSearchParams(location.search).get("section") ?? sessionStorage.section ?? "buttons");
  }

  private async open(name: string): Promise<void> {
    sessionStorage.section = name;
    // A name without a file gives undefined here, so nothing is registered and `render` draws the
    // buttons alone.
    const section = await sections[name]?.();
    registerControls(...(section?.controls ?? []));
    // Set together with the section, after the wait. The name is also the key of `main`, so
    // another section starts with fresh examples.
    this.name = name;
    this.section = section;
    this.refresh();
  }

  override render() {
    const Page = this.getWidgetsScopePrototypeComponent("PokerWidgetPageContainer");
    return (
      <Page scopeName={this.getScopeName()} width={this.getScopeParam("baseWidth")}>
        <div class="gallery">
          <nav>
            {Object.keys(sections).map((name) => (
              <button key={name} type="button" aria-pressed={name === this.name} onClick={() => this.open(name)}>
                {name}
              </button>
            ))}
          </nav>
          <main key={this.name}>
            {Object.entries(this.section?.examples ?? {}).map(([name, draw]) => (
              <section key={name}>
                <h2>{name}</h2>
                <div class="example">{draw()}</div>
              </section>
            ))}
          </main>
        </div>
      </Page>
    );
  }
}

export default class GalleryInitializer extends BaseWidgetTemplateInitializer {
  override initPokerWidgetDefault(scope: string): void {
    super.initPokerWidgetDefault(scope);
    addStyleSheets("widgets", { gallery: styles });
  }

  override initEntryWidgetDefault(scope: string): void {
    super.initEntryWidgetDefault(scope);
    this.registerScopeParam(scope, "WIDGET_TEMPLATE_ROOT_CONTAINER", Gallery);
    // On a phone controls are as large as in a widget, elsewhere there is room for more of them.
    this.registerScopeParam(scope, "baseWidth", Math.max(450, innerWidth));
  }
}
