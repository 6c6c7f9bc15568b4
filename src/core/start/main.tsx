// The entry of the app.

import "#styles/page.css";
