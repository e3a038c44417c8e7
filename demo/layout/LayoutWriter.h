// Writes a dialog's layout file from its table of controls: every control gets a place on a grid. For dialogs whose
// layout nobody has drawn yet, and for tests.
#pragma once

#include "ui/DialogForm.h"

#include <string>

// The size of the window comes out as the controls need it.
std::string WriteLayout(const DialogLayout& layout);
