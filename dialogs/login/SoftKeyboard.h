// The keyboard on the screen (dialog 671), which an edition may have.
#pragma once

bool HasSoftKeyboard();
