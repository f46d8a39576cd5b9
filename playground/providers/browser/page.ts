/** In a window the bank's page comes next; in a frame it is a further frame in this page. */
const { content } = document.querySelector("template")!;
const frame = content.querySelector("iframe")!;
if (parent === window) {
  location.replace(frame.getAttribute("src")!);
} else {
  document.body.append(frame);
}
