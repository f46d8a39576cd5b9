/**
 * Everything that an operator decides when building the page. Nothing in here can be reached from the page's address.
 *
 * To build for an operator, write a file like this one, export `operator` from it and name it in the variable
 * OPERATOR: `OPERATOR=my-brand/operator.ts npm run build`.
 */
export interface Operator {
  /**
   * Settings of widgets, written `widget-<type>[<name>]`, such as `"widget-template[templateExampleParam]": 5`.
   * Unlike the page's address they may set any param of a widget.
   */
  moduleParams: Readonly<Record<`widget-${string}[${string}]`, unknown>>;

  /** Names of the protocol with the native client that differ between clients. */
  wireNames: {
    /** The field with the texts that replace the page's own; the message is "change-" followed by this name. */
    converters: string;
    /** The field of "change-locale-key" with the new language. */
    currentLocale: string;
    /** The field of "change-theme" with the theme's key. */
    themeKey: string;
  };

  /** What the operator's analytics call the timings that the page measures. */
  analytics: {
    /** The time from a widget's mount until it is ready. */
    loadingVariable: string;
    /** The category of the widgets' timings. */
    widgetsCategory: string;
  };
}

export const operator: Operator = {
  moduleParams: {},
  wireNames: { converters: "converters", currentLocale: "currentLocale", themeKey: "themeKey" },
  analytics: { loadingVariable: "loading", widgetsCategory: "pw:widgets" },
};
