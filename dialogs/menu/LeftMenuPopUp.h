// Small dialogs that stand beside the left menu's button that opens them.
#pragma once

#include "game/MenuButton.h"

class CDialogInterface;

void PlaceBesideLeftMenuButton(CDialogInterface& dialog, LeftMenuButton button); // while there is no menu it stays
