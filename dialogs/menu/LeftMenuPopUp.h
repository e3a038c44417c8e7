// Small dialogs that stand beside the left menu's button that opens them.
#pragma once

#include <cstdint>

class CDialogInterface;

void PlaceBesideLeftMenuButton(CDialogInterface& dialog, int32_t button); // while there is no menu it stays
