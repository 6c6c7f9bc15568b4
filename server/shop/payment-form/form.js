/**
 * Stands in for the payment provider's own script: the same global, the same calls, and a card form under the same class
 * names. What a card does is decided by the server (`payments.ts`).
 */

const LOOKS = `
  .adyen-checkout__dropin { font: 16px/1.4 sans-serif; color: #00112c; text-align: left }
  .adyen-checkout__dropin * { box-sizing: border-box }
  .adyen-checkout__payment-methods-list { margin: 0; padding: 12px; border-radius: 12px; background: #f7f8f9; list-style: none }
  .adyen-checkout__payment-method__header { display: flex; align-items: center; gap: 12px; padding-bottom: 12px }
  .adyen-checkout__field { display: block; width: 100%; margin-bottom: 16px }
  .adyen-checkout__field-group { display: flex; gap: 16px }
  .adyen-checkout__label__text { display: block; padding-bottom: 5px; font-size: 13px }
  .adyen-checkout__input { width: 100%; height: 40px; padding: 5px 8px; border: 1px solid #b9c4c9; border-radius: 6px; background: white; color: inherit; font: inherit; outline: none; user-select: text }
  .adyen-checkout__input:focus { border-color: #06f; box-shadow: 0 0 0 2px #99c2ff }
  .adyen-checkout__store-details { display: flex; align-items: center; gap: 8px; font-size: 13px }
  .adyen-checkout__test-cards { display: flex; flex-wrap: wrap; gap: 4px 6px; padding-bottom: 6px }
  .adyen-checkout__test-cards button { padding: 0 8px; border: 1px dashed #687282; border-radius: 20px; background: none; color: #687282; font: 11px/1.4 sans-serif; cursor: pointer }
  .adyen-checkout__button { width: 100%; height: 48px; margin-top: 24px; border: 0; border-radius: 6px; background: #00112c; color: white; font: bold 16px sans-serif; cursor: pointer }
  .adyen-checkout__dropin[data-status="loading"] { opacity: 0.5; pointer-events: none }
  .adyen-checkout__message { padding: 40px 0; font-size: 20px; text-align: center }
`;

/**
 * Only the first digit decides, in findCard on the server. It knows 1, 3 and 4, so 2 is refused
 * like any other digit.
 */
const TEST_CARDS = {
  "1111 1111 1111 1111": "Pays",
  "2222 2222 2222 2222": "Is refused",
  "3333 3333 3333 3333": "Asks your bank",
  "4444 4444 4444 4444": "Takes days",
};

/**
 * Only these two statuses end the form; see setStatus.
 */
const MESSAGES = { success: "Thank you!", error: "This payment has failed." };

/**
 * Gives the first element of the markup and drops the rest, so the markup needs a single root.
 * Whitespace around it does no harm.
 */
function make(markup) {
  const template = document.createElement("template");
  template.innerHTML = markup;
  return template.content.firstElementChild;
}

/**
 * The options go into the tag as raw attributes. Each field is required, so the browser holds back
 * the submit event while one is empty.
 */
const field = (name, label, options) => `
  <label class="adyen-checkout__field adyen-checkout__label">
    <span class="adyen-checkout__label__text">${label}</span>
    <input class="adyen-checkout__input input-field" name="${name}" inputmode="numeric" autocomplete="off" required ${options} />
  </label>`;

/**
 * One card form, from filling in to the outcome. It is built at once but shows only after mount;
 * the page's onSubmit then gets the card and this object, and answers through setStatus or
 * handleAction.
 */
class DropIn {
  constructor({ locale }, { amount, paymentMethodsConfiguration: { card }, onSubmit }) {
    const price = new Intl.NumberFormat(locale, { style: "currency", currency: amount.currency });
    // The amount comes in hundredths: 499 is shown as 4.99. The pattern's backslash is doubled
    // because it stands in a string, and the attribute gets a single one.
    this.element = make(`
      <form class="adyen-checkout__dropin">
        <style>${LOOKS}</style>
        <ul class="adyen-checkout__payment-methods-list">
          <li class="adyen-checkout__payment-method">
            <div class="adyen-checkout__payment-method__header"><b>${card.name}</b></div>
            <div class="adyen-checkout__test-cards"></div>
            ${field("number", "Card number", 'placeholder="1234 5678 9012 3456" pattern="[\\d ]{16,19}"')}
            <div class="adyen-checkout__field-group">
              ${field("expiry", "Expiry date", 'placeholder="MM/YY" maxlength="5"')}
              ${card.hideCVC ? "" : field("code", "Security code", 'placeholder="3 digits" maxlength="4"')}
            </div>
            ${card.enableStoreDetails ? '<label class="adyen-checkout__store-details"><input type="checkbox" name="store" /> Save for my next payment</label>' : ""}
            <button class="adyen-checkout__button adyen-checkout__button--pay">Pay ${price.format(amount.value / 100)}</button>
          </li>
        </ul>
      </form>`);
    for (const [number, what] of Object.entries(TEST_CARDS)) this.offerTestCard(number, what);
    // Runs only once the browser has found the fields valid, which is why isValid can be plainly
    // true. Without preventDefault the page would reload and the purchase flow would be lost.
    this.element.onsubmit = (event) => {
      event.preventDefault();
      const { number, store } = Object.fromEntries(new FormData(this.element));
      // The number is only encoded in base64, without its spaces; the server turns it back with
      // atob to read the first digit.
      const paymentMethod = { type: "scheme", encryptedCardNumber: btoa(number.replaceAll(" ", "")) };
      // A ticked box comes as "on". An unticked or absent one isn't in the form data at all, and
      // so counts as false.
      onSubmit({ data: { paymentMethod, storePaymentMethod: store === "on" }, isValid: true }, this);
    };
  }

  /**
   * The button has the type "button", since a plain one within a form would submit it.
   */
  offerTestCard(number, what) {
    const button = make(`<button type="button">${what}</button>`);
    button.onclick = () => {
      const { elements } = this.element;
      elements.number.value = number;
      elements.expiry.value = "03/30";
      // There is no such field when the configuration hides the security code.
      if (elements.code) elements.code.value = "737";
    };
    this.element.querySelector(".adyen-checkout__test-cards").append(button);
  }

  /**
   * Takes a CSS selector and replaces whatever stood in that place, so mounting again doesn't
   * leave two forms.
   */
  mount(place) {
    document.querySelector(place).replaceChildren(this.element);
    return this;
  }

  setStatus(status) {
    this.element.dataset.status = status;
    // With "success" or "error" the message replaces the fields for good. Any other status, such
    // as "loading", only sets the attribute, by which the styles dim the form and block clicks.
    const message = MESSAGES[status];
    if (message) this.element.replaceChildren(make(`<p class="adyen-checkout__message">${message}</p>`));
    return this;
  }

  /** Leaves the page for the bank's, with what that wants to know. */
  handleAction({ url, data = {} }) {
    // It posts, because a post keeps the query of the URL, where the server has put the reference
    // and the token. A form sent with GET would replace that query with its own fields.
    const form = make('<form method="post" hidden></form>');
    form.action = url;
    for (const [name, value] of Object.entries(data)) {
      const input = make('<input type="hidden" />');
      // Set as properties and not written into the markup, so quotes in a value need no escaping.
      Object.assign(input, { name, value });
      form.append(input);
    }
    // A form outside the document isn't submitted.
    document.body.append(form);
    form.submit();
  }
}

window.AdyenCheckout = class {
  constructor(options) {
    if (!options.originKey) throw new Error("The payment form needs its key");
    this.options = options;
  }

  /**
   * Gives the card form whatever type is asked for.
   */
  create(_type, configuration) {
    return new DropIn(this.options, configuration);
  }
};
