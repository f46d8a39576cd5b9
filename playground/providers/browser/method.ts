/** What a payment method may have its own script for: it looks at the browser. */
Object.assign(window, { paymentDevice: { language: navigator.language, width: screen.width } });
