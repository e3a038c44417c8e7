#pragma once

#include "ui/CDialogInterface.h"

// A window that lies over a screen keeps the keyboard, and is never covered by it. False when it is not shown.
bool KeepOnTop(const CDialogInterface& screen, WindowId overId);
