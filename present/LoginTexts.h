// What the login screen tells while the client talks to the login server.
#pragma once

// Shows the login dialog with this line; `notify` repeats it as a notice when the program was started by a portal.
void ShowLoginText(const char16_t* text, bool notify = false);
