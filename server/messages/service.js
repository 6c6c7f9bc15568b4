/**
 * Stands in for the script of the service that sends messages: the same global, the same calls, and an inbox of its own.
 * Which messages a player has opened is kept in the browser.
 */

// Its names are no business of the page's other scripts.
(() => {
  /** A title, what it says, and where its button leads. */
  const MESSAGES = [
    {
      campaign_id: 1,
      en: [
        "The more the merrier",
        "Each friend who plays makes your Time Bonus bigger.",
        "Bring friends along",
      ],
      de: [
        "Je mehr, desto lustiger",
        "Mit jedem Freund, der spielt, wächst dein Zeitbonus.",
        "Freunde mitbringen",
      ],
      data: { target: "overlay", value: "friends-find" },
    },
    {
      campaign_id: 2,
      en: ["Who are you today?", "A fox, a lion, a panda or an owl: the choice is yours.", "Choose a face"],
      de: ["Wer bist du heute?", "Fuchs, Löwe, Panda oder Eule: Du hast die Wahl.", "Gesicht wählen"],
      data: { target: "overlay", value: "player-profile:avatars" },
    },
  ];

  // `openInbox` puts these styles inside the inbox element, so they leave the page together with
  // it. Each selector begins with the inbox's class, which keeps them off the rest of the page.
  const LOOKS = `
    .push-inbox { position: fixed; inset: 0; z-index: 100000; display: grid; place-items: center; background: #000b; color: white; font: clamp(14px, 2.2vw, 22px)/1.3 SourceSansPro-Regular, sans-serif }
    .push-inbox * { box-sizing: border-box; margin: 0 }
    .push-inbox section { position: relative; width: min(78vw, 820px); max-height: 88vh; overflow-y: auto; padding: 1em; border: 2px solid #ffcf4d; border-radius: 1em; background: #2b1455 }
    .push-inbox article { display: grid; grid-template-columns: 1fr auto; gap: 0 1em; align-items: center; padding: 0.7em 0.9em; border-radius: 0.6em; background: #fff2 }
    .push-inbox article + article { margin-top: 0.6em }
    .push-inbox article.new { box-shadow: inset 0.3em 0 #ffcf4d }
    .push-inbox h2 { font: 1.15em/1.3 SourceSansPro-BoldItalic, sans-serif }
    .push-inbox p { grid-column: 1 }
    .push-inbox button { border: 0; border-radius: 2em; color: #3c1c00; font: 0.95em SourceSansPro-BoldItalic, sans-serif; cursor: pointer }
    .push-inbox article button { grid-area: 1 / 2 / 3; padding: 0.6em 1.1em; background: linear-gradient(#ffe680, #ffb300) }
    .push-inbox .close { position: fixed; top: 0.4em; right: 0.5em; width: 2em; height: 2em; background: white }
  `;

  const READ = "PUSH_INBOX_READ_IDS";
  // Read afresh from the browser's storage at each call; before the inbox was first opened there
  // is no entry, and the list is empty.
  const readIds = () => JSON.parse(localStorage.getItem(READ) ?? "[]");

  // Does nothing until `onInboxClick` puts a listener here.
  let tellClick = () => {};
  let inbox;

  // The text is set as plain text, never as markup. That also suits the style element, whose
  // content is the text of `LOOKS`.
  function make(name, text, onClick) {
    const element = document.createElement(name);
    element.textContent = text;
    if (onClick) element.onclick = onClick;
    return element;
  }

  function draw(message) {
    const article = document.createElement("article");
    // The page's language must match a key exactly: "de" gives the German texts, while "fr" or
    // "de-AT" falls back to the English ones.
    const [title, text, button] = message[document.documentElement.lang] ?? message.en;
    article.className = readIds().includes(message.campaign_id) ? "" : "new";
    // The button's handler looks up `tellClick` only when clicked, so a listener that is set while
    // the inbox is open still hears of it.
    article.append(
      make("h2", title),
      make("p", text),
      make("button", button, () => tellClick(message)),
    );
    return article;
  }

  window.pushService = {
    // Being async, this answers a missing key with a rejected promise instead of throwing at the
    // caller.
    async register(appKey) {
      if (!appKey) throw new Error("The push service needs its key");
    },
    // Takes the call and ignores it.
    set() {},
    openInbox() {
      // Removes an inbox that is still open, so that there are never two; `inbox` remembers only
      // the latest.
      this.closeInbox();
      const close = make("button", "✕", () => this.closeInbox());
      close.className = "close";
      close.ariaLabel = "✕";
      const list = document.createElement("section");
      list.append(...MESSAGES.map(draw));
      inbox = document.createElement("div");
      inbox.className = "push-inbox";
      // Clicks on the cards bubble up to here too, but their target is another element. Only a
      // click on the dark ground beside the list closes the inbox.
      inbox.onclick = ({ target }) => target === inbox && this.closeInbox();
      inbox.append(make("style", LOOKS), list, close);
      document.body.append(inbox);
      // Has to come after the cards are drawn: `draw` marks a message as new if its id isn't
      // stored yet, so storing first would leave none marked. Opening the inbox counts as reading
      // all messages, whether or not a button is clicked.
      localStorage.setItem(READ, JSON.stringify(MESSAGES.map(({ campaign_id }) => campaign_id)));
    },
    closeInbox() {
      // Before the first opening there is nothing to remove, and removing an element twice has no
      // effect.
      inbox?.remove();
    },
    // Holds one listener, and a later one replaces it. It receives the whole message, whose `data`
    // says where to lead the player.
    onInboxClick(listener) {
      tellClick = listener;
    },
    getBadge(onAnswer) {
      // The answer comes through the callback, before this call returns: 2 at first, 0 once the
      // inbox was opened.
      onAnswer({ badge: MESSAGES.length - readIds().length });
    },
  };
})();
