#pragma once

#include "ui/CDialogInterface.h"

// A window that lies over a front screen keeps the keyboard. False when it is not shown.
bool KeepOnTop(const CDialogInterface& screen, WindowId overId);
