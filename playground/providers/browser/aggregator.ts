interface LaunchOptions {
  target_element: string;
  launch_options: { game_url: string; strategy: string };
}

/** The launcher of a casino aggregator. Some games it refuses, and of some it is never heard again. */
Object.assign(window, {
  sg: {
    launch(options: LaunchOptions, onSuccess: () => void, onFailure: () => void): void {
      const { game_url: src, strategy } = options.launch_options;
      setTimeout(() => {
        if (strategy === "aggregator-refuses") {
          onFailure();
        } else if (strategy !== "aggregator-is-silent") {
          const frame = Object.assign(document.createElement("iframe"), { src, title: "Game" });
          document.getElementById(options.target_element)?.replaceChildren(frame);
          onSuccess();
        }
      }, 300);
    },
  },
});
