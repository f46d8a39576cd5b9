import type { PageModules } from "../../src/launcher/start/page-modules";

/** The page's own program with all controls in the place of the template widget. */
export function galleryModules(modules: PageModules): PageModules {
  return {
    ...modules,
    content: {
      ...modules.content,
      template: { controllerType: "WIDGET_TEMPLATE_INITIALIZER", load: () => import("./gallery") },
    },
  };
}
